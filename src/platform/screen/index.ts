import { activateKeepAwakeAsync, deactivateKeepAwake } from 'expo-keep-awake';
import type { Screen } from './types';

let count = 0;

export const screen: Screen = {
  keepAwake() {
    const tag = `awake-${(count += 1)}`;
    // Browsers may refuse. Then there is nothing to deactivate.
    const isActive = activateKeepAwakeAsync(tag).then(
      () => true,
      () => false,
    );
    return () => {
      isActive
        .then((wasActivated) => (wasActivated ? deactivateKeepAwake(tag) : undefined))
        .catch(() => {});
    };
  },
  async capture() {
    const { captureScreen } = await import('react-native-view-shot');
    return captureScreen({ format: 'png', quality: 1, result: 'data-uri' });
  },
};
