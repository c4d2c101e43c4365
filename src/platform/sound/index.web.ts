import { Asset } from 'expo-asset';
import type { Sound } from './types';

export const sound: Sound = {
  async load(source) {
    const audio = new Audio(typeof source === 'string' ? source : Asset.fromModule(source).uri);
    await new Promise((resolve, reject) => {
      audio.oncanplaythrough = resolve;
      audio.onerror = () => reject(new Error('The sound did not load'));
    });
    const stop = () => {
      audio.pause();
      audio.currentTime = 0;
    };
    return {
      // Browsers block sounds until the user has touched the page.
      play: () => void audio.play().catch(() => {}),
      stop,
      release() {
        stop();
        audio.removeAttribute('src');
      },
    };
  },
};
