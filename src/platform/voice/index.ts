import type { IRtcEngineEventHandler } from 'react-native-agora';
import { createVoiceEvents } from './createVoiceEvents';
import { RECONNECT_TIMEOUT, type Speaker, type Voice, type VoiceEngine, VoiceError } from './types';

type AgoraModule = typeof import('react-native-agora');

const CONNECTION_LOST = 112;

/** Maps the reasons of connection changes to error codes. */
const connectionErrors = ({ ConnectionChangedReasonType: Reason }: AgoraModule) =>
  new Map<number, number>([
    [Reason.ConnectionChangedInvalidAppId, 101],
    [Reason.ConnectionChangedInvalidChannelName, 102],
    [Reason.ConnectionChangedTokenExpired, 109],
    [Reason.ConnectionChangedInvalidToken, 110],
    [Reason.ConnectionChangedInterrupted, 111],
    [Reason.ConnectionChangedKeepAliveTimeout, 111],
    [Reason.ConnectionChangedLost, CONNECTION_LOST],
    [Reason.ConnectionChangedJoinFailed, CONNECTION_LOST],
    [Reason.ConnectionChangedBannedByServer, 123],
    [Reason.ConnectionChangedRejectedByServer, 5],
    [Reason.ConnectionChangedSameUidLogin, 17],
  ]);

/** Negative results are error codes. Undefined means that the method could not run. */
async function throwIfFailed(response: number | undefined = -1): Promise<void> {
  if (!(response >= 0)) throw new VoiceError(-response);
}

async function createEngine(appId: string): Promise<VoiceEngine> {
  // Loaded on demand: the library is large, and most users never open a voice room.
  const agora = await import('react-native-agora');
  const native = agora.createAgoraRtcEngine();
  const { addListener, emit } = createVoiceEvents();
  const errors = connectionErrors(agora);
  let isMuted = false;
  let ownSpeakers: Speaker[] = [];
  let otherSpeakers: Speaker[] = [];
  let reconnectTimer: ReturnType<typeof setTimeout> | undefined;

  const handler: IRtcEngineEventHandler = {
    onJoinChannelSuccess({ channelId = '', localUid = 0 }) {
      // Joining may unmute the user.
      if (isMuted) native.muteLocalAudioStream(true);
      emit('JoinChannelSuccess', channelId, localUid);
    },
    onUserJoined: (_connection, uid) => emit('UserJoined', uid),
    onUserOffline: (_connection, uid) => emit('UserOffline', uid),
    onAudioSubscribeStateChanged: (channel, uid, oldState, newState) =>
      emit('AudioSubscribeStateChanged', channel, uid, oldState, newState),
    // The user's own volume and those of the others arrive in separate events.
    onAudioVolumeIndication(_connection, speakers) {
      const reported = speakers.map(({ uid = 0, volume = 0 }) => ({ uid, volume }));
      if (reported.some(({ uid }) => uid === 0)) ownSpeakers = reported;
      else otherSpeakers = reported;
      // Muted users are still measured by their microphone, but the others cannot hear them.
      emit('AudioVolumeIndication', isMuted ? otherSpeakers : [...ownSpeakers, ...otherSpeakers]);
    },
    onTokenPrivilegeWillExpire: () => emit('TokenPrivilegeWillExpire'),
    onConnectionStateChanged(_connection, state, reason) {
      const { ConnectionStateFailed, ConnectionStateReconnecting } = agora.ConnectionStateType;
      if (state === ConnectionStateReconnecting) {
        reconnectTimer ??= setTimeout(
          () => emit('Error', CONNECTION_LOST, true),
          RECONNECT_TIMEOUT,
        );
      } else {
        clearTimeout(reconnectTimer);
        reconnectTimer = undefined;
      }
      const isFinal = state === ConnectionStateFailed;
      const error = errors.get(reason) ?? (isFinal ? CONNECTION_LOST : undefined);
      if (error !== undefined) emit('Error', error, isFinal);
    },
    onError: (code) => emit('Error', code),
  };

  try {
    await throwIfFailed(native.initialize({ appId }));
  } catch (error) {
    native.release();
    throw error;
  }
  native.registerEventHandler(handler);

  return {
    addListener,
    enableAudio: () => throwIfFailed(native.enableAudio()),
    enableAudioVolumeIndication: (interval, smooth, reportVad) =>
      throwIfFailed(native.enableAudioVolumeIndication(interval, smooth, reportVad)),
    adjustPlaybackSignalVolume: (volume) =>
      throwIfFailed(native.adjustPlaybackSignalVolume(volume)),
    setDefaultAudioRoutetoSpeakerphone: (isLoud) =>
      throwIfFailed(native.setDefaultAudioRouteToSpeakerphone(isLoud)),
    setEnableSpeakerphone: (isLoud) => throwIfFailed(native.setEnableSpeakerphone(isLoud)),
    async muteLocalAudioStream(muted) {
      await throwIfFailed(native.muteLocalAudioStream(muted));
      isMuted = muted;
    },
    joinChannel(token, channel, _info, uid) {
      const clientRoleType = agora.ClientRoleType.ClientRoleBroadcaster;
      return throwIfFailed(native.joinChannel(token, channel, uid, { clientRoleType }));
    },
    renewToken: (token) => throwIfFailed(native.renewToken(token)),
    leaveChannel: () => throwIfFailed(native.leaveChannel()),
    async destroy() {
      engine = null;
      engineCreation = undefined;
      clearTimeout(reconnectTimer);
      native.unregisterEventHandler(handler);
      native.release();
    },
  };
}

let engine: VoiceEngine | null = null;
let engineCreation: Promise<VoiceEngine> | undefined;

export const voice: Voice = {
  isAvailable: (appId) => appId !== '',
  getEngine: () => engine,
  async create(appId) {
    engineCreation ??= createEngine(appId);
    try {
      engine = await engineCreation;
      return engine;
    } catch (error) {
      engineCreation = undefined;
      throw error;
    }
  },
};
