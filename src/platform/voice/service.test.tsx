import { DeviceEventEmitter, NativeModules, TurboModuleRegistry } from 'react-native';

import { voice } from './index';
import { VoiceError } from './types';

/** Uses the real library with a mocked native module, whose methods return these results. */
const nativeResults: Record<string, number> = {};
const nativeCalls: [name: string, params: Record<string, unknown>][] = [];
const native = {
  getConstants: () => ({}),
  addListener() {},
  removeListeners() {},
  newIrisApiEngine: () => true,
  destroyIrisApiEngine: () => true,
  pipDispose() {},
  callApi({ funcName, params }: { funcName: string; params: string }) {
    const [, name = ''] = funcName.split('_');
    nativeCalls.push([name, JSON.parse(params)]);
    return JSON.stringify({ result: nativeResults[name] ?? 0 });
  },
};
NativeModules.AgoraRtcNg = native;
jest.spyOn(TurboModuleRegistry, 'getEnforcing').mockReturnValue(native);

const emitNative = (name: string, data: object) =>
  DeviceEventEmitter.emit('AgoraRtcNg:onEvent', {
    event: `RtcEngineEventHandler_${name}`,
    data: JSON.stringify(data),
  });

const connection = { channelId: '7_club', localUid: 5 };

async function listeningEngine() {
  const engine = await voice.create('id');
  const events: unknown[] = [];
  for (const name of [
    'JoinChannelSuccess',
    'UserJoined',
    'UserOffline',
    'AudioSubscribeStateChanged',
    'AudioVolumeIndication',
    'TokenPrivilegeWillExpire',
    'Error',
  ] as const) {
    engine.addListener(name, (...values: unknown[]) => events.push([name, ...values]));
  }
  return { engine, events };
}

test('the engine joins as a speaker and emits the events of the channel', async () => {
  const { engine, events } = await listeningEngine();
  expect(voice.getEngine()).toBe(engine);
  await engine.joinChannel('token', '7_club', null, 5);
  expect(nativeCalls.at(-1)).toEqual([
    'joinChannel',
    expect.objectContaining({ uid: 5, options: { clientRoleType: 1 } }),
  ]);

  emitNative('onJoinChannelSuccess', { connection, elapsed: 1 });
  emitNative('onUserJoined', { connection, remoteUid: 6, elapsed: 1 });
  emitNative('onAudioSubscribeStateChanged', {
    channel: '7_club',
    uid: 6,
    oldState: 2,
    newState: 1,
  });
  emitNative('onUserOffline', { connection, remoteUid: 6, reason: 0 });
  emitNative('onTokenPrivilegeWillExpire', { connection, token: 'token' });
  emitNative('onConnectionStateChanged', { connection, state: 4, reason: 2 });
  emitNative('onConnectionStateChanged', { connection, state: 3, reason: 15 });
  emitNative('onConnectionStateChanged', { connection, state: 5, reason: 99 });
  emitNative('onConnectionStateChanged', { connection, state: 5, reason: 10 });
  emitNative('onConnectionStateChanged', { connection, state: 5, reason: 19 });
  emitNative('onError', { err: 9, msg: '' });
  expect(events).toEqual([
    ['JoinChannelSuccess', '7_club', 5],
    ['UserJoined', 6],
    ['AudioSubscribeStateChanged', '7_club', 6, 2, 1],
    ['UserOffline', 6],
    ['TokenPrivilegeWillExpire'],
    ['Error', 111, false],
    ['Error', 112, true],
    // The server has rejected the connection.
    ['Error', 5, true],
    // The user has joined with another phone.
    ['Error', 17, true],
    ['Error', 9],
  ]);

  await engine.destroy();
  expect(voice.getEngine()).toBeNull();
  emitNative('onUserJoined', { connection, remoteUid: 6, elapsed: 1 });
  expect(events).toHaveLength(10);
});

test('an interruption of more than two minutes is final', async () => {
  const { engine, events } = await listeningEngine();
  jest.useFakeTimers();
  const interrupted = { connection, state: 4, reason: 2 };
  emitNative('onConnectionStateChanged', interrupted);
  jest.advanceTimersByTime(90_000);
  emitNative('onConnectionStateChanged', { connection, state: 3, reason: 15 });
  emitNative('onConnectionStateChanged', interrupted);
  jest.advanceTimersByTime(90_000);
  emitNative('onConnectionStateChanged', { ...interrupted, reason: 16 });
  events.length = 0;
  jest.advanceTimersByTime(40_000);
  expect(events).toEqual([['Error', 112, true]]);

  emitNative('onConnectionStateChanged', interrupted);
  await engine.destroy();
  expect(jest.getTimerCount()).toBe(0);
  jest.useRealTimers();
});

test('volumes are merged into one event, without the muted user', async () => {
  const { engine, events } = await listeningEngine();
  const createVolumeReport = (uid: number) => ({
    connection,
    speakers: [{ uid, volume: 50 }],
    speakerNumber: 1,
  });
  emitNative('onAudioVolumeIndication', createVolumeReport(0));
  emitNative('onAudioVolumeIndication', createVolumeReport(6));
  await engine.muteLocalAudioStream(true);
  emitNative('onAudioVolumeIndication', createVolumeReport(0));
  const [me, other] = [0, 6].map((uid) => ({ uid, volume: 50 }));
  expect(events).toEqual([
    ['AudioVolumeIndication', [me]],
    ['AudioVolumeIndication', [me, other]],
    ['AudioVolumeIndication', [other]],
  ]);
  await engine.destroy();
});

test('negative results reject, and a new engine can be created', async () => {
  nativeResults.initialize = -101;
  await expect(voice.create('id')).rejects.toEqual(new VoiceError(101));
  expect(voice.getEngine()).toBeNull();
  delete nativeResults.initialize;
  const engine = await voice.create('id');
  nativeResults.joinChannel = -17;
  await expect(engine.joinChannel('', '7_club', null, 5)).rejects.toMatchObject({ code: 17 });
});
