import { createAudioPlayer, type AudioPlayer } from 'expo-audio';
import type { Sound } from './types';

const LOAD_TIMEOUT = 15_000;

/** Rejects after a timeout. */
function whenLoaded(player: AudioPlayer): Promise<void> {
  if (player.isLoaded) return Promise.resolve();
  return new Promise((resolve, reject) => {
    const finish = (settle: () => void) => {
      clearTimeout(timer);
      updates.remove();
      settle();
    };
    const fail = () => finish(() => reject(new Error('The sound did not load')));
    const timer = setTimeout(fail, LOAD_TIMEOUT);
    const updates = player.addListener('playbackStatusUpdate', ({ isLoaded, error }) => {
      if (isLoaded) finish(resolve);
      else if (error) fail();
    });
  });
}

/** Pauses first: a removed player continues until it is garbage collected. */
function release(player: AudioPlayer): void {
  player.pause();
  player.remove();
  player.release();
}

export const sound: Sound = {
  async load(source) {
    const player = createAudioPlayer(source);
    try {
      await whenLoaded(player);
    } catch (error) {
      release(player);
      throw error;
    }
    return {
      play: () => player.play(),
      stop() {
        player.pause();
        player.seekTo(0).catch(() => {});
      },
      release: () => release(player),
    };
  },
};
