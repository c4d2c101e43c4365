import { requireNativeModule } from 'expo';

interface ZorvaniPlatform {
  isOwnApk: (path: string) => Promise<boolean>;
  clearWebData: () => Promise<void>;
}

/** Returns the app's own native module, in `modules/zorvani-platform`. Throws if it is missing. */
export const getZorvaniPlatform = () => requireNativeModule<ZorvaniPlatform>('ZorvaniPlatform');
