import { sandboxUrl } from '../sandbox';
import type { CallerId, CallerIdAnswer } from './types';

const address = `${sandboxUrl}/caller-id`;

export const callerId: CallerId = {
  async isUsable() {
    if (!sandboxUrl) return false;
    const answer = await fetch(address).catch(() => null);
    return answer?.ok ? ((await answer.json()) as { usable: boolean }).usable : false;
  },
  async authenticate() {
    const answer = await fetch(address, { method: 'POST' });
    return (await answer.json()) as CallerIdAnswer;
  },
};
