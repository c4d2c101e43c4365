import { type RefObject, useEffect, useLayoutEffect, useState } from 'react';
import { shallowEqual, useSelector } from 'react-redux';

import { actions } from '../../../api';
import { subscribeToPushMessages } from '../../../api/push/listener';
import { announcePayouts } from '../../../api/resumePayments';
import * as t from '../../../core/actionTypes';
import { onClockChange } from '../../../core/onClockChange';
import type { Id } from '../../../core/records/id';
import { type RootState, store } from '../../../core/store';
import { emptyBalance } from '../../../core/store/userReducer';
import { withTimeout } from '../../../core/withTimeout';
import { analytics } from '../../../platform/analytics';
import { app } from '../../../platform/app';
import { crashLog } from '../../../platform/crashLog';
import { crashReporter } from '../../../platform/crashReporter';
import { recorder } from '../../../platform/recorder';
import type { Navigation } from '../../../shell/NavigationService';
import { whenMatchesPreloaded } from '../../../shell/startUp';
import { afterPaint } from '../../../ui/afterPaint';
import { useEnsureLoaded } from '../../../ui/useEnsureLoaded';
import type { OfferTooltip } from '../matches/SportMatchCarousel';
import { loadOwnMatches } from '../mymatches/loadOwnMatches';
import { type Heights, readHeights } from '../sections/storedHeights';
import { refresh, startDashboard } from './startDashboard';

/** Matches that come so soon are there when home is first drawn, instead of a moment later. */
const MATCHES_PATIENCE = 150;

export function loadMatches(): void {
  void loadOwnMatches();
  void actions.getUpcomingMatches();
}

function identify(userId: Id): void {
  const id = String(userId);
  analytics.setUserId(id);
  crashLog.setUserId(id);
  crashReporter.setUser({ user_id: id });
  recorder.identify(id);
}

/**
 * Starts what the dashboard does for the whole app for as long as the user is in it. Who comes back to the
 * app finds the page of yesterday: all of it is `due`, with the next visit where another screen is open.
 */
export function useDashboardStart(
  userId: Id | undefined,
  navigation: Navigation,
  due: RefObject<(() => void) | undefined>,
) {
  const [offerTooltip, setOfferTooltip] = useState<OfferTooltip>();
  const [heights, setHeights] = useState<Heights>();

  useEffect(() => {
    if (userId) identify(userId);
  }, [userId]);

  // The page is drawn only then.
  useLayoutEffect(() => {
    const matches = withTimeout(whenMatchesPreloaded(), MATCHES_PATIENCE);
    void Promise.all([readHeights(), matches]).then(([known]) => setHeights(known));
  }, []);

  // All else follows the matches.
  const isDrawn = heights !== undefined;
  useEffect(() => {
    if (!isDrawn) return;
    const leaving = new AbortController();
    const callOff = afterPaint(() => {
      startDashboard(setOfferTooltip, leaving.signal).catch(crashLog.recordError);
    });
    const stopMessages = subscribeToPushMessages();
    return () => {
      callOff();
      leaving.abort();
      stopMessages();
    };
  }, [isDrawn]);

  // The first answer may have failed.
  const has = useSelector(
    ({ matchReducer, userReducer, socialReducer }: RootState) => ({
      profile: userReducer.userProfileLoaded,
      balance: userReducer.walletBalance !== emptyBalance,
      // The server's time comes with them.
      coming: !!matchReducer.upcomingMatches.matches && !matchReducer.isServerTimeStale,
      own: !!matchReducer.getLiveMatches.matches,
      figures: !!matchReducer.profileStats.team_name,
      offers: !userReducer.haveOffersFailed,
      barredStates: userReducer.restrictedStatesLoaded,
      banner: !Array.isArray(socialReducer.contestBannerData),
    }),
    shallowEqual,
  );
  useEnsureLoaded(has.coming, () => actions.getUpcomingMatches(), true);
  useEnsureLoaded(has.own, () => actions.getLiveMatches(), true);
  useEnsureLoaded(has.profile, () => actions.getProfile(), true);
  useEnsureLoaded(has.balance, () => actions.getWallet(), true);
  useEnsureLoaded(has.barredStates, () => actions.getRestrictedStates(), true);
  useEnsureLoaded(has.offers, () => actions.getOffers(), true);
  useEnsureLoaded(has.banner, () => actions.getContestBannerData(), true);
  useEnsureLoaded(has.figures || !userId, () => actions.getProfileStats(userId ?? ''), true);

  useEffect(
    () =>
      onClockChange(() => {
        store.dispatch({ type: t.MARK_SERVER_TIME_STALE });
        // Home is renewed for whoever comes back to it.
        if (!navigation.isFocused()) void actions.getUpcomingMatches();
      }),
    [navigation],
  );

  useEffect(() => {
    let last = app.state();
    return app.onStateChange((state) => {
      if (last !== 'active' && state === 'active') {
        void store.dispatch(announcePayouts());
        if (navigation.isFocused()) refresh();
        else {
          due.current = refresh;
          // My Matches may be the screen that is open.
          void loadOwnMatches();
        }
      }
      last = state;
    });
  }, [navigation, due]);

  return { offerTooltip, heights };
}
