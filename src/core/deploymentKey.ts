import { device } from '../platform/device';
import { isPlaystoreBuild, updateKeys } from './config';

const androidKey = isPlaystoreBuild ? updateKeys.store : updateKeys.direct;

/** Under which the update service keeps the script packages of this kind of build. */
export const deploymentKey = device.os === 'ios' ? updateKeys.ios : androidKey;
