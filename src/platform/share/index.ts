import NativeShare from 'react-native-share';
import type { Share } from './types';

export const share: Share = {
  async open(shared) {
    await NativeShare.open(shared);
  },
};
