import { type RefObject, useEffect, useEffectEvent, useLayoutEffect, useState } from 'react';
import { useSelector } from 'react-redux';

import { actions } from '../../../api';
import { announcePayouts } from '../../../api/payments/resumePayments';
import { subscribeToPushMessages } from '../../../api/push/listener';
import * as t from '../../../core/actionTypes';
import { onClockChange } from '../../../core/async/onClockChange';
import { retryWithBackoff } from '../../../core/async/retryWithBackoff';
import { withTimeout } from '../../../core/async/withTimeout';
import type { Id } from '../../../core/records/id';
import { type RootState, store } from '../../../core/store';
import { emptyBalance } from '../../../core/store/userReducer';
import { analytics } from '../../../platform/analytics';
import { app } from '../../../platform/app';
import { crashLog } from '../../../platform/crashLog';
import { crashReporter } from '../../../platform/crashReporter';
import { recorder } from '../../../platform/recorder';
import { type Navigation, useIsFocused } from '../../../shell/NavigationService';
import { whenMatchesPreloaded } from '../../../shell/startUp';
import { afterPaint } from '../../../ui/hooks/afterPaint';
import { useIsConnected } from '../../../ui/hooks/useIsConnected';
import type { OfferTooltip } from '../matches/SportMatchCarousel';
import { loadOwnMatches } from '../mymatches/loadOwnMatches';
import { type Heights, readHeights } from '../sections/storedHeights';
import { refreshDashboard, startDashboard } from './startDashboard';

/** In ms. The first render waits for the matches, so that they don't appear a moment later. */
const MATCHES_TIMEOUT = 150;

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
 * Like `useEnsureLoaded`, but continues while other screens cover the dashboard, since they need
 * the data, too. The dashboard is not rendered then, so each attempt reads the store.
 */
function useLoadForApp(isLoaded: (state: RootState) => boolean, load: () => unknown): void {
  const isMissing = !useSelector(isLoaded);
  const isFocused = useIsFocused();
  const isConnected = useIsConnected();
  const request = useEffectEvent(async () => {
    if (!isLoaded(store.getState())) await load();
    return isLoaded(store.getState());
  });

  // Starts again when the user returns, since the data may have been lost after the last attempt.
  useEffect(() => {
    if (isMissing && isConnected) return retryWithBackoff(request, { delayFirst: true });
  }, [isMissing, isConnected, isFocused]);
}

/**
 * Starts what the dashboard does for the whole app. When the app returns to the foreground, the
 * dashboard is refreshed immediately, or on the next visit (`pendingRefresh`) if another screen is
 * open.
 */
export function useDashboardStart(
  userId: Id | undefined,
  navigation: Navigation,
  pendingRefresh: RefObject<(() => void) | undefined>,
) {
  const [offerTooltip, setOfferTooltip] = useState<OfferTooltip>();
  const [heights, setHeights] = useState<Heights>();

  useEffect(() => {
    if (userId) identify(userId);
  }, [userId]);

  // The page is rendered once `heights` is set.
  useLayoutEffect(() => {
    const matches = withTimeout(whenMatchesPreloaded(), MATCHES_TIMEOUT);
    void Promise.all([readHeights(), matches]).then(([storedHeights]) => setHeights(storedHeights));
  }, []);

  // Everything else starts after the first paint.
  const isReady = heights !== undefined;
  useEffect(() => {
    if (!isReady) return;
    const abortController = new AbortController();
    const cancelStart = afterPaint(() => {
      startDashboard(setOfferTooltip, abortController.signal).catch(crashLog.recordError);
    });
    const stopMessages = subscribeToPushMessages();
    return () => {
      cancelStart();
      abortController.abort();
      stopMessages();
    };
  }, [isReady]);

  // The requests of `startDashboard` may have failed.
  useLoadForApp(
    // The response with the matches contains the server's time.
    ({ matchReducer }) => !!matchReducer.upcomingMatches.matches && !matchReducer.isServerTimeStale,
    () => actions.getUpcomingMatches(),
  );
  useLoadForApp(
    ({ matchReducer }) => !!matchReducer.getLiveMatches.matches,
    () => actions.getLiveMatches(),
  );
  useLoadForApp(
    ({ userReducer }) => userReducer.userProfileLoaded,
    () => actions.getProfile(),
  );
  useLoadForApp(
    ({ userReducer }) => userReducer.walletBalance !== emptyBalance,
    () => actions.getWallet(),
  );
  useLoadForApp(
    ({ userReducer }) => userReducer.restrictedStatesLoaded,
    () => actions.getRestrictedStates(),
  );
  useLoadForApp(
    ({ userReducer }) => !userReducer.haveOffersFailed,
    () => actions.getOffers(),
  );
  useLoadForApp(
    ({ socialReducer }) => !Array.isArray(socialReducer.contestBannerData),
    () => actions.getContestBannerData(),
  );
  useLoadForApp(
    ({ matchReducer }) => !userId || !!matchReducer.profileStats.team_name,
    () => actions.getProfileStats(userId ?? ''),
  );

  useEffect(
    () =>
      onClockChange(() => {
        store.dispatch({ type: t.MARK_SERVER_TIME_STALE });
        // If the dashboard is open, `useLoadForApp` reloads the matches, since the time is marked
        // as stale.
        if (!navigation.isFocused()) void actions.getUpcomingMatches();
      }),
    [navigation],
  );

  useEffect(() => {
    let lastState = app.getState();
    return app.onStateChange((state) => {
      if (lastState !== 'active' && state === 'active') {
        void store.dispatch(announcePayouts());
        if (navigation.isFocused()) refreshDashboard();
        else {
          pendingRefresh.current = refreshDashboard;
          // The open screen may be My Matches.
          void loadOwnMatches();
        }
      }
      lastState = state;
    });
  }, [navigation, pendingRefresh]);

  return { offerTooltip, heights };
}
