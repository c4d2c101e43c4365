import { clubRoomId } from '../../../sandbox/social/clubs';
import { setUpSignedInUser } from '../../../test/actionCreators';
import { app } from '../../../test/platform/app';
import { network } from '../../../test/platform/network';
import { notifications } from '../../../test/platform/notifications';
import { engine, voice } from '../../../test/platform/voice';
import { waitUntil } from '../../../test/waitUntil';
import * as t from '../../core/actionTypes';
import { store } from '../../core/store';
import { VoiceError } from '../../platform/voice/types';
import { NavigationService } from '../../shell/NavigationService';
import { registerPushHandlers } from '../push/handlers';
import { startOpeningTappedMessages } from '../push/taps';
import { logoutForce } from '../session/logoutForce';
import { writeSession } from '../session/sessionStart';
import { actions } from '..';
import { endClubTalk, startClubTalk, toggleClubTalkMute } from '.';
import { leaveInterruptedTalk, storeTalk } from './interruptedTalk';
import { talkState } from './talkState';

const { sandbox, me } = setUpSignedInUser();
const club = () => sandbox.world.social.clubs.of(me())!;
const social = () => store.getState().socialReducer;
const toast = () => store.getState().commonReducer.errorMessage;
const isInTalk = () => [...(club().voiceRoom?.users ?? [])].includes(me());
const getNotification = () => notifications.show.mock.lastCall?.[0];

registerPushHandlers();
beforeAll(() => actions.getProfile());

beforeEach(() => {
  club().voiceRoom = null;
  jest.clearAllMocks();
});
afterEach(() => endClubTalk());

const start = () => startClubTalk({ id: club().id, name: club().name });
async function join(): Promise<void> {
  await start();
  voice.emit('JoinChannelSuccess', clubRoomId(club()), me().id);
  await waitUntil(() => !social().loadingClubTalk);
}

test('the first user starts the voice room muted, and sees who joins and leaves', async () => {
  await toggleClubTalkMute();
  await start();
  expect(social()).toMatchObject({ loadingClubTalk: true, joinSucceedAgora: [] });
  expect(engine.joinChannel).toHaveBeenCalledWith(
    expect.any(String),
    clubRoomId(club()),
    null,
    me().id,
  );
  expect(engine.muteLocalAudioStream).toHaveBeenLastCalledWith(true);
  expect(getNotification()).toMatchObject({
    title: club().name,
    actions: [{ title: '<b>Disconnect</b>' }, { title: '<b>Unmute</b>' }],
  });

  voice.emit('JoinChannelSuccess', clubRoomId(club()), me().id);
  await waitUntil(() => !social().loadingClubTalk);
  expect(toast()).toMatchObject({ title: 'Club talk started!', isSuccess: true });
  voice.emit('UserJoined', 7);
  voice.emit('AudioSubscribeStateChanged', clubRoomId(club()), 7, 2, 1);
  expect(social().joinSucceedAgora).toEqual([me().id, 7]);
  expect(talkState.get().muted).toEqual([7]);
  voice.emit('UserOffline', 7);
  await waitUntil(() => social().joinSucceedAgora.length === 1);
  await toggleClubTalkMute();
});

test('the buttons of the notification mute and end the voice room', async () => {
  await join();
  const press = (pressId: string) =>
    notifications.emit({ type: 'actionPress', detail: { notification: { data: {} }, pressId } });
  press('IsMute');
  await waitUntil(() => getNotification()?.actions?.[1]?.title === '<b>Unmute</b>');
  press('IsMute');
  await waitUntil(() => getNotification()?.actions?.[1]?.title === '<b>Mute</b>');
  press('Leave');
  await waitUntil(() => !isInTalk());
  expect(notifications.stopForegroundService).toHaveBeenCalled();
  expect(social().joinSucceedAgora).toEqual([]);
});

test('after two quick taps, the notification says whether the user is muted', async () => {
  await join();
  let label: string | undefined;
  notifications.show.mockImplementation(async ({ actions: buttons }) => {
    const isFirst = buttons?.[1]?.title === '<b>Unmute</b>';
    await new Promise((resolve) => setTimeout(resolve, isFirst ? 50 : 0));
    label = buttons?.[1]?.title;
  });
  const firstTap = toggleClubTalkMute();
  await waitUntil(() => notifications.show.mock.calls.length === 2);
  await Promise.all([firstTap, toggleClubTalkMute()]);
  notifications.show.mockImplementation(async () => {});
  expect(label).toBe('<b>Mute</b>');
  expect(social().audioAgora).toBe(false);
});

test('a microphone that cannot be muted is shown as open', async () => {
  await join();
  engine.muteLocalAudioStream.mockRejectedValueOnce(new VoiceError(7));
  await toggleClubTalkMute();
  expect(social().audioAgora).toBe(false);
  expect(getNotification()?.actions?.[1]?.title).toBe('<b>Mute</b>');
  expect(toast()).toMatchObject({ title: 'Error in club Talk' });
});

test('a tap on the notification opens the club', async () => {
  await join();
  const navigateByName = jest.fn();
  const navigator = { navigate: jest.fn(), goBack: jest.fn(), dispatch: jest.fn() };
  NavigationService.setTopLevelNavigator({ ...navigator, navigateByName });
  const stop = startOpeningTappedMessages();
  const notification = { data: getNotification()?.data ?? {} };
  notifications.emit({ type: 'press', detail: { notification, pressId: 'defaultClubtalk' } });
  await waitUntil(() => navigateByName.mock.calls.length > 0);
  stop();
  const params = { clubId: club().id, notification: true };
  expect(navigateByName.mock.calls).toEqual([['ClubDetail', params]]);
});

test.each([
  ['the voice service refuses', () => voice.emit('Error', 109), 'Token has expired.'],
  ['an unknown error comes', () => voice.emit('Error', 8), 'Please try again'],
])('a voice room that does not start is closed: %s', async (_why, fail, expectedText) => {
  await start();
  expect(isInTalk()).toBe(true);
  fail();
  await waitUntil(() => !isInTalk());
  expect(toast()).toMatchObject({
    title: 'Error in club Talk',
    description: expect.stringContaining(expectedText),
  });
  expect(social()).toMatchObject({ loadingClubTalk: false, joinSucceedAgora: [] });
  expect(engine.destroy).toHaveBeenCalled();
  expect(notifications.stopForegroundService).toHaveBeenCalled();
});

test('a start that ends early leaves neither a call nor a notification', async () => {
  engine.muteLocalAudioStream.mockImplementationOnce(async () => voice.emit('Error', 17));
  await start();
  expect(engine.joinChannel).not.toHaveBeenCalled();

  let isShown = false;
  notifications.stopForegroundService.mockImplementation(async () => void (isShown = false));
  notifications.show.mockImplementationOnce(async () => {
    await endClubTalk({ silent: true });
    isShown = true;
  });
  await start();
  notifications.stopForegroundService.mockImplementation(async () => {});
  expect(isShown).toBe(false);
  expect(engine.joinChannel).not.toHaveBeenCalled();
});

test('the notification is shown before the user can leave the app', async () => {
  sandbox.interference.add({ path: '/user/clubs/generate-token', delay: 100 });
  const starting = start();
  await waitUntil(() => notifications.show.mock.calls.length > 0);
  expect(isInTalk()).toBe(false);
  await starting;
  expect(isInTalk()).toBe(true);
});

test('the microphone stays closed if the user has left the app during the start', async () => {
  notifications.show.mockRejectedValueOnce(new Error('Not allowed in the background'));
  app.enter('background');
  await start();
  app.enter('active');
  expect(engine.joinChannel).not.toHaveBeenCalled();
  expect(social().loadingClubTalk).toBe(false);
  expect(toast()).toMatchObject({ title: 'Error in club Talk' });
});

test('a voice room that was open when the app ended is left at the next start', async () => {
  await join();
  await leaveInterruptedTalk();
  expect(isInTalk()).toBe(true);
  await endClubTalk();

  club().voiceRoom = { by: me(), users: new Set([me()]), muted: new Set(), speaking: [] };
  await storeTalk({ userId: [me().id], clubId: club().id });
  sandbox.interference.add({ path: '/user/clubs/leave-clubtalk', cut: true });
  await leaveInterruptedTalk();
  expect(isInTalk()).toBe(true);
  await leaveInterruptedTalk();
  expect(isInTalk()).toBe(false);
});

test('a voice room that was open when the session ended is left after the next sign-in', async () => {
  await join();
  const user = me();
  await logoutForce(() => {});
  sandbox.interference.add({ path: '/user/clubs/leave-clubtalk', status: 401 });
  for (const id of [user.id + 1, user.id]) {
    await writeSession({ user_id: id }, sandbox.world.sessions.open(id));
    store.dispatch({ type: t.LOGIN, userData: { id } });
    await leaveInterruptedTalk();
    expect(isInTalk()).toBe(true);
  }
  await leaveInterruptedTalk();
  expect(isInTalk()).toBe(false);
});

test('without a token, the server gets no request to join', async () => {
  sandbox.interference.add({ path: '/user/clubs/generate-token', status: 500 });
  await start();
  expect(engine.joinChannel).not.toHaveBeenCalled();
  expect(club().voiceRoom).toBeNull();
  expect(social().loadingClubTalk).toBe(false);
});

test('a restart of the app while the voice room starts opens no second engine', async () => {
  engine.setDefaultAudioRoutetoSpeakerphone.mockRejectedValueOnce(new VoiceError(7));
  sandbox.interference.add({ path: '/user/clubs/create-join-clubtalk', delay: 100 });
  const starting = start();
  await waitUntil(() => engine.adjustPlaybackSignalVolume.mock.calls.length > 0);
  await engine.destroy();
  await starting;
  expect(voice.create).toHaveBeenCalledTimes(1);
  expect(engine.joinChannel).not.toHaveBeenCalled();
});

test('the token is renewed before it expires', async () => {
  await join();
  voice.emit('TokenPrivilegeWillExpire');
  await waitUntil(() => engine.renewToken.mock.calls.length > 0);
  expect(engine.renewToken).toHaveBeenCalledWith(engine.joinChannel.mock.lastCall![0]);
});

test('an error in an open voice room is shown, and the room stays open', async () => {
  await join();
  voice.emit('Error', 111);
  expect(toast()).toMatchObject({ description: 'The network connection is interrupted' });
  expect(social().joinSucceedAgora).toEqual([me().id]);
});

test('a final error of the voice service closes the room and stays visible', async () => {
  await join();
  voice.emit('Error', 112, true);
  await waitUntil(() => !isInTalk());
  expect(social().joinSucceedAgora).toEqual([]);
  expect(notifications.stopForegroundService).toHaveBeenCalled();
  expect(toast()).toMatchObject({ title: 'Error in club Talk' });
});

test('a user who goes on with another phone stays in the list', async () => {
  await join();
  voice.emit('Error', 17, true);
  await waitUntil(() => social().joinSucceedAgora.length === 0);
  await leaveInterruptedTalk();
  await new Promise((resolve) => setTimeout(resolve, 50));
  expect(isInTalk()).toBe(true);
});

test('a failed request to leave is repeated', async () => {
  await join();
  sandbox.interference.add({ path: '/user/clubs/leave-clubtalk', status: 503 });
  await endClubTalk();
  expect(isInTalk()).toBe(true);
  // Ends the delay before the next attempt.
  network.report(false);
  network.report(true);
  await waitUntil(() => !isInTalk());
});

test('a user who joins again before the request to leave ends is on the list', async () => {
  await join();
  sandbox.interference.add({ path: '/user/clubs/leave-clubtalk', delay: 500 });
  const leaving = endClubTalk();
  await waitUntil(() => social().joinSucceedAgora.length === 0);
  await join();
  await leaving;
  expect(isInTalk()).toBe(true);
});

test('a user who was removed from the club leaves its voice room', async () => {
  await join();
  sandbox.interference.add({ path: '/user/clubs/details', status: 200, body: [] });
  voice.emit('Error', 113);
  await waitUntil(() => !isInTalk());
  expect(engine.leaveChannel).toHaveBeenCalled();
});

test.each([
  ['was removed from the club', 200, { club_name: 'A', members: [{ id: 0 }] }],
  ['is in a deleted club', 404, { message: 'This club does not exist any more.' }],
  ['is in a club without a name', 200, { id: 1, club_name: '' }],
])('a user who %s leaves within a minute, but not after an empty response', async (...row) => {
  const [, finalStatus, finalBody] = row;
  jest.useFakeTimers({ advanceTimers: true });
  await join();
  const checkMembers = (status: number, body: object) => {
    sandbox.interference.add({ path: '/user/clubs/club-detail', status, body });
    jest.advanceTimersByTime(60_000);
  };
  checkMembers(200, {});
  await new Promise((resolve) => setTimeout(resolve, 100));
  expect(isInTalk()).toBe(true);
  checkMembers(finalStatus, finalBody);
  await waitUntil(() => !isInTalk());
  jest.useRealTimers();
});

test('a logout closes the voice room first', async () => {
  await join();
  await actions.logout(() => {});
  expect(isInTalk()).toBe(false);
  expect(engine.leaveChannel).toHaveBeenCalled();
  expect(notifications.stopForegroundService).toHaveBeenCalled();
});
