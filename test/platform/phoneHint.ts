import { emitter } from '../../src/platform/emitter';
import type { PhoneHint, PhoneSelected } from '../../src/platform/phoneHint/types';
import { recorded } from './recorded';

const selections = emitter<PhoneSelected>();

/** `select` plays the user's choice. */
export const phoneHint = {
  ...recorded<PhoneHint>({ phoneSelection: () => {}, subscribe: selections.subscribe }),
  select: selections.emit,
};
