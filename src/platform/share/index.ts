import NativeShare, { Social } from 'react-native-share';
import type { Share, ShareTarget } from './types';

const socials: Record<ShareTarget, Social.Whatsapp | Social.Twitter> = {
  whatsapp: Social.Whatsapp,
  twitter: Social.Twitter,
};

export const share: Share = {
  async open(shared) {
    // The library can only share images from the app's own cache.
    await NativeShare.open({ ...shared, useInternalStorage: true });
  },
  async openIn(target, shared) {
    await NativeShare.shareSingle({
      ...shared,
      social: socials[target],
      useInternalStorage: true,
    });
  },
  async isInstalled(packageId) {
    return (await NativeShare.isPackageInstalled(packageId)).isInstalled;
  },
};
