/** The volume is from 0 to 255. The `uid` of the phone's own user is 0. */
export interface Speaker {
  uid: number;
  volume: number;
}

/** A state of `AudioSubscribeStateChanged`: the other user is muted. */
export const SILENT = 1;

/**
 * In ms. After a longer interruption, users believe that the voice room has ended, and must not be
 * heard again. The service itself would reconnect for 20 minutes.
 */
export const RECONNECT_TIMEOUT = 2 * 60_000;

/** `code` is defined by the voice service. */
export class VoiceError extends Error {
  constructor(readonly code: number) {
    super(`The voice service has failed: ${code}`);
  }
}

export interface VoiceEvents {
  /** Also emitted for users who were in the channel before. */
  UserJoined: (uid: number) => void;
  UserOffline: (uid: number) => void;
  AudioVolumeIndication: (speakers: readonly Speaker[]) => void;
  AudioSubscribeStateChanged: (channel: string, uid: number, before: number, now: number) => void;
  /** The phone's own user has joined. */
  JoinChannelSuccess: (channel: string, uid: number) => void;
  /** Half a minute before the service removes the user, unless `renewToken` is called. */
  TokenPrivilegeWillExpire: () => void;
  /** After a final error, the service does not reconnect. */
  Error: (code: number, isFinal?: boolean) => void;
}

/** Uses the names of the voice service. Every method may reject with a `VoiceError`. */
export interface VoiceEngine {
  addListener: <Name extends keyof VoiceEvents>(name: Name, listener: VoiceEvents[Name]) => void;
  enableAudio: () => Promise<void>;
  /** Emits the volumes every `interval` ms. */
  enableAudioVolumeIndication: (
    interval: number,
    smooth: number,
    reportVad: boolean,
  ) => Promise<void>;
  /** 100 is the original volume. */
  adjustPlaybackSignalVolume: (volume: number) => Promise<void>;
  setDefaultAudioRoutetoSpeakerphone: (isLoud: boolean) => Promise<void>;
  setEnableSpeakerphone: (isLoud: boolean) => Promise<void>;
  muteLocalAudioStream: (isMuted: boolean) => Promise<void>;
  /** Does not wait for the result, which `JoinChannelSuccess` or `Error` reports. */
  joinChannel: (token: string, channel: string, info: null, uid: number) => Promise<void>;
  renewToken: (token: string) => Promise<void>;
  leaveChannel: () => Promise<void>;
  /** Removes all listeners. The next `create` returns a new engine. */
  destroy: () => Promise<void>;
}

/** Voice rooms. The whole app shares one engine. */
export interface Voice {
  /** False if the build has no account for the voice service. */
  isAvailable: (appId: string) => boolean;
  /** Returns null before `create` and after `destroy`. */
  getEngine: () => VoiceEngine | null;
  create: (appId: string) => Promise<VoiceEngine>;
}
