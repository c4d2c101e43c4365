import type { LoadedSound, Sound } from '../../src/platform/sound/types';
import { mockFunctions } from './mockFunctions';

export const loadedSound = mockFunctions<LoadedSound>({
  play: () => {},
  stop: () => {},
  release: () => {},
});

export const sound = mockFunctions<Sound>({ load: async () => loadedSound });
