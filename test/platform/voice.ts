/*
 * Simulates a voice engine in memory. Listeners and the created flag are module state: `create`
 * and `addListener` fill it, `emit` reads the listeners, and `destroy` resets both.
 */
import type { Voice, VoiceEngine, VoiceEvents } from '../../src/platform/voice/types';
import { mockFunctions } from './mockFunctions';

let listeners: [name: keyof VoiceEvents, listener: (...values: never[]) => void][] = [];
let isCreated = false;

const resolve = async () => {};

export const engine = mockFunctions<VoiceEngine>({
  addListener: (name, listener) => {
    listeners.push([name, listener]);
  },
  enableAudio: resolve,
  enableAudioVolumeIndication: resolve,
  adjustPlaybackSignalVolume: resolve,
  setDefaultAudioRoutetoSpeakerphone: resolve,
  setEnableSpeakerphone: resolve,
  muteLocalAudioStream: resolve,
  joinChannel: resolve,
  renewToken: resolve,
  leaveChannel: resolve,
  destroy: async () => {
    // Assigning a new array leaves an `emit` that is still looping over the old one undisturbed.
    listeners = [];
    isCreated = false;
  },
});

/** `emit` simulates an event in the voice channel. */
export const voice = {
  ...mockFunctions<Voice>({
    isAvailable: () => true,
    getEngine: () => (isCreated ? engine : null),
    create: async () => {
      isCreated = true;
      return engine;
    },
  }),
  emit<Name extends keyof VoiceEvents>(name: Name, ...values: Parameters<VoiceEvents[Name]>) {
    // Listeners run synchronously in the order they were added. One added twice for a name runs
    // twice.
    for (const [registeredName, listener] of listeners) {
      if (registeredName === name) (listener as (...all: unknown[]) => void)(...values);
    }
  },
};
