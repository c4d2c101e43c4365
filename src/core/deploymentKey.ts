import { device } from '../platform/device';
import { isPlaystoreBuild, updateKeys } from './config';

const androidKey = isPlaystoreBuild ? updateKeys.store : updateKeys.direct;

/** The update service uses this key to find the bundles for this type of build. */
export const deploymentKey = device.os === 'ios' ? updateKeys.ios : androidKey;
