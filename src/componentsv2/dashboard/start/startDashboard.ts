import { actions } from '../../../api';
import { leaveInterruptedTalk } from '../../../api/clubTalk/interruptedTalk';
import { getVersionFileTimeout } from '../../../api/hostedFiles/versionFile';
import { loadUnlessPending } from '../../../api/http/loadUnlessPending';
import { startOpeningTappedMessages } from '../../../api/push/taps';
import * as t from '../../../core/actionTypes';
import { callAllEvents } from '../../../core/analytics';
import { onReconnect } from '../../../core/async/onReconnect';
import { retryWithBackoff } from '../../../core/async/retryWithBackoff';
import { withTimeout } from '../../../core/async/withTimeout';
import { appVersion, isProduction } from '../../../core/config';
import { clearInitialLink } from '../../../core/storage/initialLink';
import { appStorage, getAsyncStorageItem, storeData } from '../../../core/storage/storage';
import { store } from '../../../core/store';
import { attribution } from '../../../platform/attribution';
import { device } from '../../../platform/device';
import { permissions } from '../../../platform/permissions';
import { push } from '../../../platform/push';
import { openLinksAtHome, takePendingLinks } from '../../../shell/navigation/links';
import { NavigationService } from '../../../shell/NavigationService';
import { registerToken } from '../../../shell/startUp';
import { loadDepositOffers } from '../../wallet/deposit/loadDepositOffers';
import { getLinkTarget } from '../links/getLinkTarget';
import { handleOpenURL } from '../links/handleOpenURL';
import type { OfferTooltip } from '../matches/SportMatchCarousel';
import { checkForAPKUpdates } from './checkForAPKUpdates';
import { findNewOffer, type SeenCodes } from './findNewOffer';
import { reportInstallSource } from './installSource';
import { startTour } from './startTour';

const ignore = () => {};

/** A logout removes the push token, so it must be registered again for the next user. */
async function ensurePushToken(): Promise<void> {
  if (await appStorage.get('fcmToken')) return;
  await registerToken(await push.getToken(), actions);
}

async function loadRivals(): Promise<boolean> {
  const accessToken = await appStorage.get('accesstoken');
  const isLoaded = !accessToken || (await actions.getRivalLeaderboard(accessToken));
  // After a failure, an empty object lets the widgets show the user's own data.
  if (Array.isArray(store.getState().socialReducer.rivalLeaderboardList)) {
    store.dispatch({ type: t.RIVAL_LEADERBOARD, rivalLeaderboardList: {} });
  }
  return isLoaded;
}

async function loadProfile(): Promise<void> {
  const { id } = store.getState().userReducer.userData;
  if (!id) return;
  void actions.getProfileStats(id);
  callAllEvents('dashboard', id);
  await reportInstallSource(id);
}

type OnOffer = (offerTooltip: OfferTooltip) => void;

const loadPromoCodes = (onOffer: OnOffer) =>
  actions.getPromocodeForLeagues(async (codes) => {
    const seen = await getAsyncStorageItem<SeenCodes>('promocodeTooltip');
    const offer = findNewOffer(codes, seen ?? {});
    if (!offer) return;
    void storeData('promocodeTooltip', JSON.stringify(offer.seen));
    onOffer(offer.offerTooltip);
  });

/** Loads the data for most of the app, in parallel. */
function loadAll(onOffer: OnOffer): void {
  loadProfile().catch(ignore);
  void actions.getOffers();
  void actions.getContestBannerData();
  void loadDepositOffers();
  void actions.fetchPaymentList();
  // `startUp` has already requested these.
  const { matchReducer, userReducer } = store.getState();
  if (!matchReducer.getLiveMatches.matches) void loadUnlessPending(actions.getLiveMatches);
  if (!matchReducer.upcomingMatches.matches) void loadUnlessPending(actions.getUpcomingMatches);
  if (!userReducer.userProfileLoaded) void loadUnlessPending(actions.getProfile);
  if (!userReducer.restrictedStatesLoaded) void loadUnlessPending(actions.getRestrictedStates);
  void loadPromoCodes(onOffer);
  void actions.getWallet();
  void actions.dailyCheckinClaim();
}

/** For pull-to-refresh, and when the app returns to the foreground. */
export function refreshDashboard(): void {
  const { id, break_added } = store.getState().userReducer.userData;
  // The break may have ended.
  if (break_added) void actions.getProfile();
  void actions.getLiveMatches();
  void actions.getSeriesLeaderboardRank();
  void actions.getWallet();
  void actions.getContestBannerData();
  if (id) void actions.getProfileStats(id);
  void actions.getOffers();
  void actions.getUpcomingMatches();
  loadRivals().catch(ignore);
  void actions.onServiceMaintanenceCheck();
}

/** Other links open the dashboard, which the user may already have left. */
const hasTarget = (url: string | null | undefined): url is string =>
  !!url && getLinkTarget(url) !== 'unknown';

async function followPendingLink(): Promise<void> {
  const url = (await takePendingLinks()).find(hasTarget);
  if (url) void handleOpenURL({ url });
  await clearInitialLink();
}

/**
 * Opens links and tapped messages once the profile is loaded, since only then is the session known
 * to be valid. Until then, and while a forced update covers the dashboard, they are kept.
 */
function followLinksAndTaps(signal: AbortSignal): void {
  const startIfReady = () => {
    if (!store.getState().userReducer.userProfileLoaded) return;
    unsubscribe();
    if (!NavigationService.isSignedInArea()) return;
    followPendingLink().catch(ignore);
    signal.addEventListener(
      'abort',
      openLinksAtHome((url) => void handleOpenURL({ url })),
    );
    signal.addEventListener('abort', startOpeningTappedMessages());
  };
  const unsubscribe = store.subscribe(startIfReady);
  signal.addEventListener('abort', unsubscribe);
  startIfReady();
}

/** Reloads the matches, or everything if the app was started without a connection. */
function refreshAfterReconnect(onOffer: OnOffer): void {
  if (store.getState().matchReducer.upcomingMatches.matches) {
    void actions.getLiveMatches();
    void actions.getUpcomingMatches();
  } else loadAll(onOffer);
}

/**
 * Runs once for each signed-in user. Only the check for forced updates comes first, with a timeout.
 * `signal` is aborted when the dashboard is unmounted.
 */
export async function startDashboard(onOffer: OnOffer, signal: AbortSignal): Promise<void> {
  await withTimeout(checkForAPKUpdates(), getVersionFileTimeout());
  await startTour();
  if (signal.aborted) return;

  if (isProduction) {
    const { id } = store.getState().userReducer.userData;
    const os = `${device.systemName} ${device.apiLevel}`;
    void actions.storeDeviceInfo(id, os, `${device.brand} ${device.model}`, appVersion);
  }
  ensurePushToken().catch(console.warn);
  for (const request of [
    leaveInterruptedTalk,
    loadRivals,
    () => actions.getSeriesLeaderboardRank(),
  ]) {
    signal.addEventListener('abort', retryWithBackoff(request));
  }
  attribution.logView('canonicalIdentifier').catch(ignore);
  loadAll(onOffer);
  signal.addEventListener(
    'abort',
    onReconnect(() => refreshAfterReconnect(onOffer)),
  );
  followLinksAndTaps(signal);
  if (device.os === 'android' && device.apiLevel >= 33) {
    permissions.request('POST_NOTIFICATIONS').catch(ignore);
  }
}
