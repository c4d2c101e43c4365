import { NativeModules } from 'react-native';
import type { CallerId } from './types';

const native: { TruecallerAuthModule?: CallerId } = NativeModules;

/** A build without the module signs nobody in this way. */
export const callerId: CallerId = native.TruecallerAuthModule ?? {
  isUsable: async () => false,
  authenticate: () => Promise.reject(new Error('This build has no TruecallerAuthModule')),
};
