import type { Voice, VoiceEngine, VoiceEvents } from '../../src/platform/voice/types';
import { mockFunctions } from './mockFunctions';

let listeners: [name: keyof VoiceEvents, listener: (...values: never[]) => void][] = [];
let isThere = false;

const quiet = async () => {};

/** The app's one engine, with what it was asked for. */
export const engine = mockFunctions<VoiceEngine>({
  addListener: (name, listener) => {
    listeners.push([name, listener]);
  },
  enableAudio: quiet,
  enableAudioVolumeIndication: quiet,
  adjustPlaybackSignalVolume: quiet,
  setDefaultAudioRoutetoSpeakerphone: quiet,
  setEnableSpeakerphone: quiet,
  muteLocalAudioStream: quiet,
  joinChannel: quiet,
  leaveChannel: quiet,
  destroy: async () => {
    listeners = [];
    isThere = false;
  },
});

/** `tell` plays what happens in the channel. */
export const voice = {
  ...mockFunctions<Voice>({
    isAvailable: () => true,
    instance: () => (isThere ? engine : null),
    create: async () => {
      isThere = true;
      return engine;
    },
  }),
  tell<Name extends keyof VoiceEvents>(name: Name, ...values: Parameters<VoiceEvents[Name]>) {
    for (const [heard, listener] of listeners) {
      if (heard === name) (listener as (...all: unknown[]) => void)(...values);
    }
  },
};
