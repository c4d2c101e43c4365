import { DeviceEventEmitter, NativeModules, TurboModuleRegistry } from 'react-native';

import { voice } from './index';
import { VoiceError } from './types';

/** The service's own library; only its native half is missing here. What a method answers stands in `answers`. */
const responses: Record<string, number> = {};
const asked: [name: string, params: Record<string, unknown>][] = [];
const native = {
  getConstants: () => ({}),
  addListener() {},
  removeListeners() {},
  newIrisApiEngine: () => true,
  destroyIrisApiEngine: () => true,
  pipDispose() {},
  callApi({ funcName, params }: { funcName: string; params: string }) {
    const [, name = ''] = funcName.split('_');
    asked.push([name, JSON.parse(params)]);
    return JSON.stringify({ result: responses[name] ?? 0 });
  },
};
NativeModules.AgoraRtcNg = native;
jest.spyOn(TurboModuleRegistry, 'getEnforcing').mockReturnValue(native);

const happen = (name: string, data: object) =>
  DeviceEventEmitter.emit('AgoraRtcNg:onEvent', {
    event: `RtcEngineEventHandler_${name}`,
    data: JSON.stringify(data),
  });

const connection = { channelId: '7_club', localUid: 5 };

async function listeningEngine() {
  const engine = await voice.create('id');
  const told: unknown[] = [];
  for (const name of [
    'JoinChannelSuccess',
    'UserJoined',
    'UserOffline',
    'AudioSubscribeStateChanged',
    'AudioVolumeIndication',
    'Error',
  ] as const) {
    engine.addListener(name, (...values: unknown[]) => told.push([name, ...values]));
  }
  return { engine, told };
}

test('the engine joins as somebody who talks, and tells what happens in the channel', async () => {
  const { engine, told } = await listeningEngine();
  expect(voice.instance()).toBe(engine);
  await engine.joinChannel('token', '7_club', null, 5);
  expect(asked.at(-1)).toEqual([
    'joinChannel',
    expect.objectContaining({ uid: 5, options: { clientRoleType: 1 } }),
  ]);

  happen('onJoinChannelSuccess', { connection, elapsed: 1 });
  happen('onUserJoined', { connection, remoteUid: 6, elapsed: 1 });
  happen('onAudioSubscribeStateChanged', { channel: '7_club', uid: 6, oldState: 2, newState: 1 });
  happen('onUserOffline', { connection, remoteUid: 6, reason: 0 });
  happen('onConnectionStateChanged', { connection, state: 4, reason: 2 });
  happen('onConnectionStateChanged', { connection, state: 3, reason: 15 });
  happen('onConnectionStateChanged', { connection, state: 5, reason: 99 });
  happen('onError', { err: 9, msg: '' });
  expect(told).toEqual([
    ['JoinChannelSuccess', '7_club', 5],
    ['UserJoined', 6],
    ['AudioSubscribeStateChanged', '7_club', 6, 2, 1],
    ['UserOffline', 6],
    ['Error', 111, false],
    ['Error', 112, true],
    ['Error', 9],
  ]);

  await engine.destroy();
  expect(voice.instance()).toBeNull();
  happen('onUserJoined', { connection, remoteUid: 6, elapsed: 1 });
  expect(told).toHaveLength(7);
});

test('who speaks is told in one report, without the user while he is muted', async () => {
  const { engine, told } = await listeningEngine();
  const loud = (uid: number) => ({ connection, speakers: [{ uid, volume: 50 }], speakerNumber: 1 });
  happen('onAudioVolumeIndication', loud(0));
  happen('onAudioVolumeIndication', loud(6));
  await engine.muteLocalAudioStream(true);
  happen('onAudioVolumeIndication', loud(0));
  const [me, other] = [0, 6].map((uid) => ({ uid, volume: 50 }));
  expect(told).toEqual([
    ['AudioVolumeIndication', [me]],
    ['AudioVolumeIndication', [me, other]],
    ['AudioVolumeIndication', [other]],
  ]);
  await engine.destroy();
});

test('an answer below 0 is a failure, and the next engine starts anew', async () => {
  responses.initialize = -101;
  await expect(voice.create('id')).rejects.toEqual(new VoiceError(101));
  expect(voice.instance()).toBeNull();
  delete responses.initialize;
  const engine = await voice.create('id');
  responses.joinChannel = -17;
  await expect(engine.joinChannel('', '7_club', null, 5)).rejects.toMatchObject({ code: 17 });
});
