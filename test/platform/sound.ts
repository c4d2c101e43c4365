import type { LoadedSound, Sound } from '../../src/platform/sound/types';
import { recorded } from './recorded';

/** What every loaded sound is. */
export const loadedSound = recorded<LoadedSound>({
  play: () => {},
  stop: () => {},
  release: () => {},
});

export const sound = recorded<Sound>({ load: async () => loadedSound });
