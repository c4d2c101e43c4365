import { createAudioPlayer, type AudioPlayer } from 'expo-audio';
import type { Sound } from './types';

const LOAD_TIME = 15_000;

/** The library does not tell that a sound cannot be loaded; one that takes too long counts as that. */
function whenLoaded(player: AudioPlayer): Promise<void> {
  if (player.isLoaded) return Promise.resolve();
  return new Promise((resolve, reject) => {
    const end = (settle: () => void) => {
      clearTimeout(timer);
      updates.remove();
      settle();
    };
    const timer = setTimeout(
      () => end(() => reject(new Error('The sound did not load'))),
      LOAD_TIME,
    );
    const updates = player.addListener('playbackStatusUpdate', ({ isLoaded }) => {
      if (isLoaded) end(resolve);
    });
  });
}

export const sound: Sound = {
  async load(source) {
    const player = createAudioPlayer(source);
    try {
      await whenLoaded(player);
    } catch (error) {
      player.remove();
      throw error;
    }
    return {
      play: () => player.play(),
      stop() {
        player.pause();
        player.seekTo(0).catch(() => {});
      },
      release: () => player.remove(),
    };
  },
};
