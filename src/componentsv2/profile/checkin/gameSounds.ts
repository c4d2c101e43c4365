import { DUCK_SOUND } from '../../../core/endpoints';
import { sound } from '../../../platform/sound';
import type { LoadedSound } from '../../../platform/sound/types';

const sources = {
  victory: require('../../../../assets/sounds/victory_daily_checkin.mp3') as number,
  duck: DUCK_SOUND,
};
type Name = keyof typeof sources;

const loaded = new Map<Name, Promise<LoadedSound>>();

/** Loads each sound once, and again only after a failure. */
function loadSound(name: Name): Promise<LoadedSound> {
  const loadedSound = loaded.get(name);
  if (loadedSound) return loadedSound;
  const loading = sound.load(sources[name]);
  loaded.set(name, loading);
  loading.catch(() => loaded.delete(name));
  return loading;
}

/** Loads the sounds before the game ends. */
export const loadGameSounds = () =>
  void Promise.allSettled([loadSound('victory'), loadSound('duck')]);

/** Ignores failures, since the game works without sounds. */
export const playGameSound = (name: Name) =>
  void loadSound(name).then(
    (one) => {
      one.stop();
      one.play();
    },
    () => {},
  );
