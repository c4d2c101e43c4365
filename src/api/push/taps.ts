import { getNftPageUrl } from '../../core/getNftPageUrl';
import { isRecent } from '../../core/isRecent';
import { getAsyncStorageItem, storeData } from '../../core/storage/storage';
import type { NotificationDetail } from '../../platform/notifications/types';
import { push } from '../../platform/push';
import { stringifyValues } from '../../platform/push/stringifyValues';
import { NavigationService } from '../../shell/NavigationService';
import { openLeagueByCode } from '../openLeagueByCode';
import { actions } from '..';
import { getDestination } from './getDestination';
import {
  isRecipient,
  parseId,
  parseMessage,
  parseObject,
  type PushData,
  readCurrentUser,
} from './message';

const TAP_KEY = 'notifee_backgroundSet';
const LINEUP_TAP_KEY = 'lineup_backgroundSet';

/** Opens the screen or league that a tapped message is about. */
async function openMessage(message: PushData): Promise<void> {
  const me = await readCurrentUser();
  if (me.id === undefined || !isRecipient(message, me)) return;
  const destination = getDestination(message, me);
  if (!destination) return;
  if ('leagueCode' in destination)
    return openLeagueByCode(destination.leagueCode, destination.sport, 'academy');

  if (destination.screen === 'NFTGlimmo') {
    const webUrl = await getNftPageUrl(me.id);
    const params = { title: 'NFT Glimmo', webUrl, from: 'nftglimmo' };
    return NavigationService.navigate('StaticWebView', params);
  }
  const matchId = parseId(message.match_id);
  if (matchId !== undefined) void actions.leaguesByMatchId(matchId);
  NavigationService.navigateByName(destination.screen, destination.params);
}

let isHomeReady = false;
const canOpen = (): boolean => isHomeReady && NavigationService.isSignedInArea();

const storeTap = (key: string, tap: object): Promise<void> =>
  storeData(key, JSON.stringify({ ...tap, tappedAt: Date.now() }));

/** Handles a tap on a notification that the app has shown. */
export async function handleNotificationTap(detail: NotificationDetail): Promise<void> {
  if (canOpen()) await openMessage(parseMessage(detail.notification.data.notificationData));
  else await storeTap(TAP_KEY, detail);
}

/** Handles a tap on the lineup notification, which the app's native module shows. */
export async function handleLineupTap(message: string): Promise<void> {
  if (canOpen()) await openMessage(parseMessage(message));
  else await storeTap(LINEUP_TAP_KEY, parseObject(message));
}

/** Screens that may be opened by messages that the phone itself has shown. */
const ALLOWED_SCREENS = [
  'Alerts',
  'MyProfile',
  'Streaks',
  'Wallet',
  'Leaderboard',
  'IPLLeaderboard',
  'CricketPointSystem',
  'FootballPointSystem',
  'RedeemPerqsOffers',
  'ShareEarnPerqs',
  'OtherUserProfile',
  'DailyCheckIn',
  'NFTGlimmo',
];

export function handlePushTap(message: PushData): Promise<void> {
  const { navigation_url, ...rest } = message;
  const allowed = ALLOWED_SCREENS.includes(navigation_url ?? '') ? message : rest;
  return handleNotificationTap({
    notification: { data: { notificationData: JSON.stringify(allowed) } },
  });
}

/**
 * Handles the message whose tap has started the app: opens it, or stores it until the user is on
 * home.
 */
export async function handleInitialTap(): Promise<void> {
  const message = await push.getInitialMessage();
  if (message) await handlePushTap(message.data);
}

async function takeStoredTap<Tap extends object>(key: string): Promise<Partial<Tap>> {
  const tap = await getAsyncStorageItem<Tap & { tappedAt: number }>(key);
  await storeData(key, 'false');
  return tap && isRecent(tap.tappedAt) ? tap : {};
}

async function openStoredTaps(): Promise<void> {
  const [detail, lineup] = await Promise.all([
    takeStoredTap<NotificationDetail>(TAP_KEY),
    takeStoredTap<PushData>(LINEUP_TAP_KEY),
  ]);
  await openMessage(parseMessage(detail.notification?.data.notificationData));
  await openMessage(stringifyValues(lineup));
}

/**
 * Opens messages that were tapped within the last day, and from now on each one when it is tapped.
 * The returned function makes taps wait again.
 */
export function startOpeningTappedMessages(): () => void {
  isHomeReady = true;
  openStoredTaps().catch(() => {});
  return () => {
    isHomeReady = false;
  };
}
