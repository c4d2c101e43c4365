import { createEmitter } from '../../src/platform/emitter';
import type { PhoneHint, PhoneSelected } from '../../src/platform/phoneHint/types';
import { mockFunctions } from './mockFunctions';

const selections = createEmitter<PhoneSelected>();

/** `select` simulates the user's choice. */
export const phoneHint = {
  ...mockFunctions<PhoneHint>({ phoneSelection: () => {}, subscribe: selections.subscribe }),
  select: selections.emit,
};
