import { type TurboModule, TurboModuleRegistry } from 'react-native';

interface NetworkModule extends TurboModule {
  clearCookies: (onDone: () => void) => void;
}

/**
 * Removes the cookies of web pages and requests, which share them. There is nothing to wait for: if
 * the phone's web view is missing or being updated, Android never reports the end.
 */
export const clearCookies = (): void =>
  TurboModuleRegistry.get<NetworkModule>('Networking')?.clearCookies(() => {});
