import type { IRtcEngineEventHandler } from 'react-native-agora';
import { voiceEvents } from './events';
import { type Speaker, type Voice, type VoiceEngine, VoiceError } from './types';

type Service = typeof import('react-native-agora');

const CONNECTION_LOST = 112;

/** What ends a connection comes as the reason of a change; these are the errors that it stands for. */
const connectionErrors = ({ ConnectionChangedReasonType: Reason }: Service) =>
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
    [Reason.ConnectionChangedRejectedByServer, 17],
    [Reason.ConnectionChangedSameUidLogin, 17],
  ]);

/** Methods answer at once, with a number below 0 when they fail, and with none when they could not run. */
async function check(response: number | undefined = -1): Promise<void> {
  if (!(response >= 0)) throw new VoiceError(-response);
}

async function open(appId: string): Promise<VoiceEngine> {
  // Large, and most people never talk.
  const service = await import('react-native-agora');
  const native = service.createAgoraRtcEngine();
  const { addListener, tell } = voiceEvents();
  const errors = connectionErrors(service);
  let isMuted = false;
  let own: Speaker[] = [];
  let others: Speaker[] = [];

  const handler: IRtcEngineEventHandler = {
    onJoinChannelSuccess({ channelId = '', localUid = 0 }) {
      // Whoever came in muted must not be heard, whatever the join has set.
      if (isMuted) native.muteLocalAudioStream(true);
      tell('JoinChannelSuccess', channelId, localUid);
    },
    onUserJoined: (_connection, uid) => tell('UserJoined', uid),
    onUserOffline: (_connection, uid) => tell('UserOffline', uid),
    onAudioSubscribeStateChanged: (channel, uid, before, now) =>
      tell('AudioSubscribeStateChanged', channel, uid, before, now),
    // The phone's own user and the others are told of one after the other.
    onAudioVolumeIndication(_connection, speakers) {
      const now = speakers.map(({ uid = 0, volume = 0 }) => ({ uid, volume }));
      if (now.some(({ uid }) => uid === 0)) own = now;
      else others = now;
      // The microphone also hears who is muted, but nobody else does.
      tell('AudioVolumeIndication', isMuted ? others : [...own, ...others]);
    },
    onConnectionStateChanged(_connection, state, reason) {
      const isFinal = state === service.ConnectionStateType.ConnectionStateFailed;
      const error = errors.get(reason) ?? (isFinal ? CONNECTION_LOST : undefined);
      if (error !== undefined) tell('Error', error, isFinal);
    },
    onError: (code) => tell('Error', code),
  };

  try {
    await check(native.initialize({ appId }));
  } catch (error) {
    native.release();
    throw error;
  }
  native.registerEventHandler(handler);

  return {
    addListener,
    enableAudio: () => check(native.enableAudio()),
    enableAudioVolumeIndication: (interval, smooth, reportVad) =>
      check(native.enableAudioVolumeIndication(interval, smooth, reportVad)),
    adjustPlaybackSignalVolume: (volume) => check(native.adjustPlaybackSignalVolume(volume)),
    setDefaultAudioRoutetoSpeakerphone: (isLoud) =>
      check(native.setDefaultAudioRouteToSpeakerphone(isLoud)),
    setEnableSpeakerphone: (isLoud) => check(native.setEnableSpeakerphone(isLoud)),
    muteLocalAudioStream(muted) {
      isMuted = muted;
      return check(native.muteLocalAudioStream(muted));
    },
    joinChannel(token, channel, _info, uid) {
      const clientRoleType = service.ClientRoleType.ClientRoleBroadcaster;
      return check(native.joinChannel(token, channel, uid, { clientRoleType }));
    },
    leaveChannel: () => check(native.leaveChannel()),
    async destroy() {
      engine = null;
      opening = undefined;
      native.unregisterEventHandler(handler);
      native.release();
    },
  };
}

let engine: VoiceEngine | null = null;
let opening: Promise<VoiceEngine> | undefined;

export const voice: Voice = {
  isAvailable: (appId) => appId !== '',
  instance: () => engine,
  async create(appId) {
    opening ??= open(appId);
    try {
      engine = await opening;
      return engine;
    } catch (error) {
      opening = undefined;
      throw error;
    }
  },
};
