import { fetchInTime } from '../fetchInTime';
import { sandboxUrl } from '../sandbox';
import type { CallerId, CallerIdAnswer } from './types';

const address = `${sandboxUrl}/caller-id`;

export const callerId: CallerId = {
  async isUsable() {
    if (!sandboxUrl) return false;
    const answer = await fetchInTime(address).catch(() => null);
    return answer?.ok ? ((await answer.json()) as { usable: boolean }).usable : false;
  },
  async authenticate() {
    const answer = await fetchInTime(address, { method: 'POST' });
    return (await answer.json()) as CallerIdAnswer;
  },
};
