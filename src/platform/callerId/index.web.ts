import { fetchWithTimeout } from '../fetchWithTimeout';
import { sandboxUrl } from '../sandbox';
import type { CallerId, CallerIdResult } from './types';

const url = `${sandboxUrl}/caller-id`;

export const callerId: CallerId = {
  async isUsable() {
    if (!sandboxUrl) return false;
    const response = await fetchWithTimeout(url).catch(() => null);
    return response?.ok ? ((await response.json()) as { usable: boolean }).usable : false;
  },
  async authenticate() {
    const response = await fetchWithTimeout(url, { method: 'POST' });
    return (await response.json()) as CallerIdResult;
  },
};
