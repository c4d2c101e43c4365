import { activateKeepAwakeAsync, deactivateKeepAwake } from 'expo-keep-awake';
import type { Screen } from './types';

let count = 0;

export const screen: Screen = {
  keepAwake() {
    const tag = `awake-${(count += 1)}`;
    const lit = activateKeepAwakeAsync(tag);
    return () => {
      lit.then(() => deactivateKeepAwake(tag)).catch(() => {});
    };
  },
};
