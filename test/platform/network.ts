import { createEmitter } from '../../src/platform/emitter';
import type { Network } from '../../src/platform/network/types';

const reports = createEmitter<boolean | null>();

/** `report` simulates a change of the connection. */
export const network: Network & { report(connected: boolean | null): void } = {
  subscribe: reports.subscribe,
  report: reports.emit,
};
