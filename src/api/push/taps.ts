import { nftPage } from '../../core/nftPage';
import { appStorage, getAsyncStorageItem, storeData } from '../../core/storage';
import type { NotificationDetail } from '../../platform/notifications/types';
import { NavigationService } from '../../shell/NavigationService';
import { actions } from '..';
import { openLeagueByCode } from '../openLeagueByCode';
import { destination } from './destination';
import { idOf, isFor, type PushData, readMe, readMessage } from './message';

const TAP = 'notifee_backgroundSet';
const LINEUP_TAP = 'lineup_backgroundSet';

/** Leads to what a tapped message is about. */
async function open(message: PushData): Promise<void> {
  const me = await readMe();
  if (me.id === undefined || !isFor(message, me)) return;
  const target = destination(message, me);
  if (!target) return;
  if ('leagueCode' in target) return openLeagueByCode(target.leagueCode, target.sport, 'academy');

  if (target.screen === 'NFTGlimmo') {
    const webUrl = await nftPage(me.id);
    const params = { title: 'NFT Glimmo', webUrl, from: 'nftglimmo' };
    return NavigationService.navigate('StaticWebView', params);
  }
  const matchId = idOf(message.match_id);
  if (matchId !== undefined) void actions.leaguesByMatchId(matchId);
  NavigationService.navigateByName(target.screen, target.params);
}

let isInside = false;

/** The user has tapped one of the app's own notifications. */
export async function tap(detail: NotificationDetail): Promise<void> {
  if (isInside) await open(readMessage(detail.notification.data.notificationData));
  else await storeData(TAP, JSON.stringify(detail));
}

/** The user has tapped a line-up, as the app's native module draws it. */
export async function tapLineup(message: string): Promise<void> {
  if (isInside) await open(readMessage(message));
  else await storeData(LINEUP_TAP, message);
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

export function tapPush(message: PushData): Promise<void> {
  const { navigation_url, ...rest } = message;
  return open(LINKED.includes(navigation_url ?? '') ? message : rest);
}

async function openWaiting(): Promise<void> {
  const detail = await getAsyncStorageItem<NotificationDetail>(TAP);
  const lineup = await appStorage.get(LINEUP_TAP);
  await Promise.all([storeData(TAP, 'false'), storeData(LINEUP_TAP, 'false')]);
  await open(readMessage(detail?.notification?.data.notificationData));
  await open(readMessage(lineup ?? undefined));
}

/** From now on taps lead to their screens at once, after the one that has waited for this. */
export function followTaps(): () => void {
  isInside = true;
  openWaiting().catch(() => {});
  return () => {
    isInside = false;
  };
}
