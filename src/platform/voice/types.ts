/** How loud somebody is, from 0 to 255. The phone's own user is number 0 here. */
export interface Speaker {
  uid: number;
  volume: number;
}

/** Of `AudioSubscribeStateChanged`: nothing comes from this user, who is muted. */
export const SILENT = 1;

/** Why a method has failed. What the code means is the service's. */
export class VoiceError extends Error {
  constructor(readonly code: number) {
    super(`The voice service has failed: ${code}`);
  }
}

export interface VoiceEvents {
  /** Somebody else is in the channel, whether he has just come or was there before. */
  UserJoined: (uid: number) => void;
  UserOffline: (uid: number) => void;
  AudioVolumeIndication: (speakers: readonly Speaker[]) => void;
  AudioSubscribeStateChanged: (channel: string, uid: number, before: number, now: number) => void;
  /** The phone's own user is in the channel. */
  JoinChannelSuccess: (channel: string, uid: number) => void;
  /** After one that is final, the service does not try to get back into the channel any more. */
  Error: (code: number, isFinal?: boolean) => void;
}

/** What the voice service offers, under its own names. Any method may fail with a `VoiceError`. */
export interface VoiceEngine {
  addListener: <Name extends keyof VoiceEvents>(name: Name, listener: VoiceEvents[Name]) => void;
  enableAudio: () => Promise<void>;
  /** From now on tells every `interval` milliseconds who speaks. */
  enableAudioVolumeIndication: (
    interval: number,
    smooth: number,
    reportVad: boolean,
  ) => Promise<void>;
  /** 100 is as loud as it comes. */
  adjustPlaybackSignalVolume: (volume: number) => Promise<void>;
  setDefaultAudioRoutetoSpeakerphone: (isLoud: boolean) => Promise<void>;
  setEnableSpeakerphone: (isLoud: boolean) => Promise<void>;
  muteLocalAudioStream: (isMuted: boolean) => Promise<void>;
  /** Whether it has come to pass, `JoinChannelSuccess` or `Error` tells. */
  joinChannel: (token: string, channel: string, info: null, uid: number) => Promise<void>;
  leaveChannel: () => Promise<void>;
  /** Its listeners hear nothing more, and the next `create` makes another one. */
  destroy: () => Promise<void>;
}

/** Rooms in which people talk with each other. The whole app shares one engine. */
export interface Voice {
  /** False in a build without an account at the outside service: then nothing can be created. */
  isAvailable: (appId: string) => boolean;
  /** The engine that was created last, unless it has been destroyed. */
  getEngine: () => VoiceEngine | null;
  create: (appId: string) => Promise<VoiceEngine>;
}
