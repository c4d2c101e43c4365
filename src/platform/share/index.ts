import NativeShare from 'react-native-share';
import type { Share } from './types';

export const share: Share = {
  async open(shared) {
    // The library can hand on only what lies in the app's own cache: elsewhere a picture gets lost.
    await NativeShare.open({ ...shared, useInternalStorage: true });
  },
};
