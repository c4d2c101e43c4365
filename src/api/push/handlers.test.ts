import { privateRoomId } from '../../../sandbox/social/chat/rooms';
import { clubRoomId } from '../../../sandbox/social/clubs';
import { testUserNumber } from '../../../sandbox/users/people';
import { seedUser } from '../../../sandbox/users/seedUser';
import type { User } from '../../../sandbox/users/users';
import { device } from '../../../test/platform/device';
import { nativeEvent, zvNotifCustom } from '../../../test/platform/nativeModules';
import { notifications } from '../../../test/platform/notifications';
import { push } from '../../../test/platform/push';
import { storage } from '../../../test/platform/storage';
import { updates } from '../../../test/platform/updates';
import { requestAs } from '../../../test/requests';
import { setUpSandbox } from '../../../test/sandbox';
import { waitUntil } from '../../../test/waitUntil';
import * as t from '../../core/actionTypes';
import { FOOTBALL } from '../../core/matches/sports';
import { store } from '../../core/store';
import type { LocalNotification } from '../../platform/notifications/types';
import type { PushMessage } from '../../platform/push/types';
import { NavigationService } from '../../shell/NavigationService';
import { readUnsent } from '../chat/unsent';
import { logoutForce } from '../session/logoutForce';
import { writeSession } from '../session/sessionStart';
import { registerPushHandlers } from './handlers';
import { subscribeToMissionProgress, subscribeToPushMessages } from './listener';
import { clearShownChats } from './shownChats';
import { handleInitialTap, startOpeningTappedMessages } from './taps';

const sandbox = setUpSandbox();
const navigate = jest.fn();
const navigator = {
  navigate,
  navigateByName: navigate,
  goBack: jest.fn(),
  dispatch: jest.fn(),
};
const sent = jest.spyOn(sandbox.devices, 'sendTo');

let asha: User;
let ravi: User;
let meera: User;

registerPushHandlers();
const [[handleInBackground]] = push.setBackgroundHandler.mock.calls as [[typeof receive]];
const [[sendEventInBackground]] = notifications.setBackgroundHandler.mock.calls as [
  [Parameters<typeof notifications.setBackgroundHandler>[0]],
];
const receive = (message: PushMessage): Promise<void> => handleInBackground(message);

beforeEach(async () => {
  sandbox.reset();
  NavigationService.setTopLevelNavigator(navigator);
  asha = sandbox.world.users.withNumber(testUserNumber)!;
  const { id: user_id, teamName: team_name } = asha;
  await writeSession({ user_id, team_name }, sandbox.world.sessions.open(user_id));
  const known = { profileCreated: true };
  ravi = seedUser(sandbox.world, '9811111111', { ...known, teamName: 'RaviRockets' });
  meera = seedUser(sandbox.world, '9822222222', { ...known, teamName: 'MeeraMavens' });
  clearShownChats();
  jest.clearAllMocks();
});

/** Sends a chat message, and returns the push message that the servers send for it. */
async function sendMessage(by: User, text: string, room = privateRoomId(by, asha)) {
  const body = { user_ids: [asha.id], message: text, chatroom_id: room };
  const { status } = await requestAs(sandbox, by)('POST', '/user/social/chat-notification', body);
  expect(status).toBe(200);
  return getLastPush(asha);
}

function getLastPush({ mobileNumber }: User) {
  const event = sent.mock.calls.findLast(([number]) => number === mobileNumber)?.[1];
  if (event?.type !== 'push') throw new Error('Nothing has been sent there');
  return event;
}

const getNotification = (id: string): LocalNotification | undefined =>
  notifications.show.mock.calls.findLast(([notice]) => notice.id === id)?.[0];
const getTexts = (id: string) =>
  getNotification(id)?.conversation?.messages.map(({ text }) => text);

/** Taps the latest notification with this id, or replies to it. */
const press = (id: string, pressId: string, input?: string) =>
  sendEventInBackground({
    type: input === undefined ? 'press' : 'actionPress',
    detail: { notification: { id, data: getNotification(id)?.data ?? {} }, pressId, input },
  });

test('each private chat has a notification, and a summary groups them', async () => {
  await receive(await sendMessage(ravi, 'Hi'));
  await receive(await sendMessage(meera, 'Hello'));
  await receive(await sendMessage(ravi, 'Join my league?'));
  expect(getTexts(String(ravi.id))).toEqual(['Hi', 'Join my league?']);
  expect(getTexts(String(meera.id))).toEqual(['Hello']);
  expect(getNotification('1')).toMatchObject({ subtitle: '2 Unread messages', groupSummary: true });

  await press(String(ravi.id), 'default');
  expect(notifications.closeEmptyGroup).toHaveBeenCalledWith('1', String(ravi.id));
  await receive(await sendMessage(ravi, 'Still there?'));
  expect(getTexts(String(ravi.id))).toEqual(['Still there?']);
});

test('the notification of a club shows its last six messages and the reply', async () => {
  const club = sandbox.world.social.clubs.of(asha)!;
  const member = club.members.find((each) => each !== asha)!;
  for (let count = 1; count <= 8; count += 1) {
    await receive(await sendMessage(member, `${count}`, clubRoomId(club)));
  }
  expect(getTexts('321')).toEqual(['3', '4', '5', '6', '7', '8']);
  expect(getNotification('321')).toMatchObject({
    channel: '4',
    conversation: { person: { name: member.teamName }, group: true, title: club.name },
  });

  await press('321', 'replyClub', 'Well played');
  expect(getTexts('321')?.at(-1)).toBe('Well played');
  expect(getLastPush(member).data).toMatchObject({ body: 'Well played', tag: clubRoomId(club) });
});

test('a reply is sent and pushed to the other user, also after a restart of the app', async () => {
  await receive(await sendMessage(ravi, 'Hi'));
  clearShownChats();
  await press(String(ravi.id), 'reply', 'Hello');
  expect(getTexts(String(ravi.id))).toEqual(['Hi', 'Hello']);
  const chat = sandbox.world.social.chat.room(privateRoomId(ravi, asha));
  expect(chat?.messages.at(-1)).toMatchObject({ senderId: asha.id, content: 'Hello' });
  expect(getLastPush(ravi).data).toMatchObject({ title: asha.teamName, body: 'Hello' });
});

test('a reply that cannot be sent disappears and is stored as unsent', async () => {
  await receive(await sendMessage(ravi, 'Hi'));
  sandbox.interference.add({ path: '/chat/graphql', status: 500, times: 9 });
  const chat = privateRoomId(ravi, asha);
  await press(String(ravi.id), 'reply', 'Hello');
  expect(notifications.show.mock.calls.at(-2)?.[0].conversation?.messages).toHaveLength(2);
  expect(getTexts(String(ravi.id))).toEqual(['Hi']);
  expect(await readUnsent(chat)).toMatchObject([{ text: 'Hello' }]);
  storage.values.delete('unsentMessages');
});

test('a reply that fails after a logout is not stored', async () => {
  await receive(await sendMessage(ravi, 'Hi'));
  sandbox.interference.add({ path: '/chat/graphql', status: 500, times: 9, delay: 200 });
  const replying = press(String(ravi.id), 'reply', 'Hello');
  await waitUntil(() => !!storage.values.get('unsentMessages')?.includes('Hello'));
  await logoutForce(() => {});
  await replying;
  expect(storage.values.has('unsentMessages')).toBe(false);
});

test('messages for the last user of the phone are not shown, opened or replied to', async () => {
  const message = await sendMessage(ravi, 'Hi');
  await receive(message);
  await press(String(ravi.id), 'default');
  storage.values.set('userData', JSON.stringify({ user_id: meera.id }));
  notifications.show.mockClear();
  sent.mockClear();

  await receive(message);
  const detail = { notification: { data: { notificationData: JSON.stringify(message.data) } } };
  await sendEventInBackground({
    type: 'actionPress',
    detail: { ...detail, pressId: 'reply', input: 'Hello' },
  });
  const stop = startOpeningTappedMessages();
  push.tap(message);
  await settle();
  stop();
  expect(notifications.show).not.toHaveBeenCalled();
  expect(sent).not.toHaveBeenCalled();
  expect(navigator.navigate).not.toHaveBeenCalled();
});

const settle = () => new Promise((resolve) => setTimeout(resolve, 50));
const fail = async (_request: unknown, fallback: (error: unknown) => Promise<void>) => {
  await settle();
  await fallback(new Error());
};

test('a tapped message is opened once, when the user is in the app', async () => {
  await receive(await sendMessage(ravi, 'Hi'));
  await press(String(ravi.id), 'default');
  nativeEvent('zvNotifEvent', JSON.stringify({ match_id: '12', sport_id: '1' }));
  await settle();
  expect(navigator.navigate).not.toHaveBeenCalled();

  for (let visit = 0; visit < 2; visit += 1) {
    const stop = startOpeningTappedMessages();
    await waitUntil(() => navigator.navigate.mock.calls.length > 1);
    await settle();
    stop();
  }
  expect(navigator.navigate.mock.calls).toEqual([
    ['OtherUserProfile', expect.objectContaining({ user_id: ravi.id, myId: asha.id })],
    ['Leagues', expect.objectContaining({ matchId: 12 })],
  ]);
});

const toMatch = { match_id: '12', sport_id: '1' };
const startAppByTap = async () => {
  push.getInitialMessage.mockResolvedValueOnce({ data: toMatch });
  await handleInitialTap();
};

test.each([
  [
    'before the session expires, is opened after the next sign-in',
    async () => {
      await startAppByTap();
      await logoutForce(() => {});
    },
    1,
  ],
  [
    'while a forced update covers the app, is opened at the next start',
    async () => {
      const stop = startOpeningTappedMessages();
      NavigationService.setTopLevelNavigator({ ...navigator, isSignedInArea: () => false });
      await settle();
      push.tap({ data: toMatch });
      stop();
      NavigationService.setTopLevelNavigator(navigator);
    },
    1,
  ],
  [
    'more than a day ago, is dropped',
    async () => {
      const yesterday = Date.now() - 25 * 60 * 60_000;
      const clock = jest.spyOn(Date, 'now').mockReturnValue(yesterday);
      await startAppByTap();
      clock.mockRestore();
    },
    0,
  ],
])('a message that was tapped %s', async (_when, tap, times) => {
  await tap();
  await writeSession({ user_id: asha.id }, sandbox.world.sessions.open(asha.id));
  const stop = startOpeningTappedMessages();
  await settle();
  stop();
  expect(navigator.navigate).toHaveBeenCalledTimes(times);
});

test('a tap opens the league of a code, and only screens that are allowed', async () => {
  const match = sandbox.world.matches.matches.find(({ record }) => record.sport_id === FOOTBALL)!;
  const league_code = match.leagues[0]!.record.referral_code;
  const stop = startOpeningTappedMessages();
  push.tap({ data: { navigation_url: 'Others' } });
  push.tap({ data: { navigation_url: 'Streaks' } });
  push.tap({ data: { league_code, sport_type: 'football' } });
  push.tap({ data: { league_code: '../wallet' } });
  await waitUntil(() => navigator.navigate.mock.calls.length > 1);
  await settle();
  stop();
  const found = { sporttype: 'football', matchId: match.id, leagueCode: league_code };
  expect(navigator.navigate.mock.calls).toEqual([
    ['Streaks', undefined],
    ['Leagues', expect.objectContaining(found)],
  ]);
});

describe('while the user is in the app', () => {
  let leave: () => void;
  beforeEach(() => {
    leave = subscribeToPushMessages();
  });
  afterEach(() => leave());

  test('offers become a toast, missions call their listener, others are shown', async () => {
    const onMission = jest.fn();
    const stop = subscribeToMissionProgress(onMission);
    const offer = { type: 'league_offer_modal', match_id: '12', league_id: '3' };
    push.receive({ notification: { title: 'Offer' }, data: offer });
    expect(store.getState().commonReducer.errorMessage).toMatchObject({
      title: 'Offer',
      type: 'league_offer_modal',
      offer_data: offer,
    });
    push.receive({ data: { category: 'season_mission', streak: '{"mission_name":"Ten wins"}' } });
    expect(onMission).toHaveBeenCalledWith({ mission_name: 'Ten wins' });
    stop();

    push.receive({ data: { title: 'Only a title' } });
    push.receive({ data: { title: 'Toss', body: 'at 7 pm', match_id: '12' } });
    await settle();
    expect(notifications.show.mock.calls).toEqual([
      [expect.objectContaining({ title: 'Toss', body: 'at 7 pm', opensApp: true })],
    ]);
  });

  test.each([
    ['are shown by the native module', 34, async () => {}, { drawn: 1, plain: 0 }],
    ['are plain notifications if the native module fails', 34, fail, { drawn: 1, plain: 1 }],
    ['are plain notifications on old phones', 22, async () => {}, { drawn: 0, plain: 1 }],
  ])('lineups %s', async (_how, level, draw, { drawn, plain }) => {
    device.apiLevel = level;
    zvNotifCustom.trigger.mockImplementationOnce(draw);
    // Android stops the app when this has resolved.
    await receive({ data: { type: 'lineup_out', title: 'Line-ups', match_id: '12' } });
    device.apiLevel = 34;
    expect(zvNotifCustom.trigger).toHaveBeenCalledTimes(drawn);
    expect(notifications.show).toHaveBeenCalledTimes(plain);
  });
});

test('a message that the phone has shown itself is not shown again', async () => {
  const data = { title: 'Toss', body: 'at 7 pm', largeIcon: 'toss.png' };
  await receive({ notification: { title: 'Toss' }, data });
  expect(notifications.show).not.toHaveBeenCalled();
  await receive({ data });
  expect(notifications.show).toHaveBeenCalledTimes(1);
});

test.each([
  ['restarts the app on home', true, [], 1],
  ['does not restart the app on other screens', false, [], 0],
  ['does not restart the app during a voice room', true, [5], 0],
])('a message installs an update, which %s', async (_, isAtHome, setJoin, restarts) => {
  store.dispatch({ type: t.JOIN_SUCCEED_AGORA, setJoin });
  NavigationService.setTopLevelNavigator({ ...navigator, isAtHome: () => isAtHome });
  updates.sync.mockImplementationOnce(async ({ onStatus }) => onStatus?.('installed'));
  await receive({ data: { type: 'AppUpdate' } });
  expect(updates.restart).toHaveBeenCalledTimes(restarts);
});
