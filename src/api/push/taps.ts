import { isRecent } from '../../core/isRecent';
import { getNftPageUrl } from '../../core/getNftPageUrl';
import { getAsyncStorageItem, storeData } from '../../core/storage';
import type { NotificationDetail } from '../../platform/notifications/types';
import { push } from '../../platform/push';
import { stringifyValues } from '../../platform/push/stringifyValues';
import { NavigationService } from '../../shell/NavigationService';
import { actions } from '..';
import { openLeagueByCode } from '../openLeagueByCode';
import { getDestination } from './getDestination';
import {
  isRecipient,
  parseId,
  parseMessage,
  parseObject,
  type PushData,
  readCurrentUser,
} from './message';

const TAP = 'notifee_backgroundSet';
const LINEUP_TAP = 'lineup_backgroundSet';

/** Leads to what a tapped message is about. */
async function open(message: PushData): Promise<void> {
  const me = await readCurrentUser();
  if (me.id === undefined || !isRecipient(message, me)) return;
  const target = getDestination(message, me);
  if (!target) return;
  if ('leagueCode' in target) return openLeagueByCode(target.leagueCode, target.sport, 'academy');

  if (target.screen === 'NFTGlimmo') {
    const webUrl = await getNftPageUrl(me.id);
    const params = { title: 'NFT Glimmo', webUrl, from: 'nftglimmo' };
    return NavigationService.navigate('StaticWebView', params);
  }
  const matchId = parseId(message.match_id);
  if (matchId !== undefined) void actions.leaguesByMatchId(matchId);
  NavigationService.navigateByName(target.screen, target.params);
}

let isHomeReady = false;
const canOpen = (): boolean => isHomeReady && NavigationService.isSignedInArea();

const keepTap = (key: string, tap: object): Promise<void> =>
  storeData(key, JSON.stringify({ ...tap, tappedAt: Date.now() }));

/** The user has tapped one of the app's own notifications. */
export async function handleNotificationTap(detail: NotificationDetail): Promise<void> {
  if (canOpen()) await open(parseMessage(detail.notification.data.notificationData));
  else await keepTap(TAP, detail);
}

/** The user has tapped a line-up, as the app's native module draws it. */
export async function handleLineupTap(message: string): Promise<void> {
  if (canOpen()) await open(parseMessage(message));
  else await keepTap(LINEUP_TAP, parseObject(message));
}

/** What may be opened by a message that the phone itself has shown. */
const LINKED = [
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
  const allowed = LINKED.includes(navigation_url ?? '') ? message : rest;
  return handleNotificationTap({
    notification: { data: { notificationData: JSON.stringify(allowed) } },
  });
}

/** Opens, or keeps for home, the message whose tap has started the app. */
export async function handleInitialTap(): Promise<void> {
  const message = await push.initial();
  if (message) await handlePushTap(message.data);
}

async function takeTap<Tap extends object>(key: string): Promise<Partial<Tap>> {
  const tap = await getAsyncStorageItem<Tap & { tappedAt: number }>(key);
  await storeData(key, 'false');
  return tap && isRecent(tap.tappedAt) ? tap : {};
}

async function openKeptTaps(): Promise<void> {
  const [detail, lineup] = await Promise.all([
    takeTap<NotificationDetail>(TAP),
    takeTap<PushData>(LINEUP_TAP),
  ]);
  await open(parseMessage(detail.notification?.data.notificationData));
  await open(stringifyValues(lineup));
}

/** Opens the messages that were tapped within the last day, and from now on each one at its tap. */
export function startOpeningTappedMessages(): () => void {
  isHomeReady = true;
  openKeptTaps().catch(() => {});
  return () => {
    isHomeReady = false;
  };
}
