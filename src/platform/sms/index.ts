import { device } from '../device';
import type { Sms } from './types';

export const sms: Sms = {
  compose: (recipient, message) =>
    device.openUrl(
      `sms:${recipient}${device.os === 'ios' ? '&' : '?'}body=${encodeURIComponent(message)}`,
    ),
};
