import { emitter } from '../emitter';
import type { PhoneHint, PhoneSelected } from './types';

const NONE_PICKED = 1001;
const selections = emitter<PhoneSelected>();

/** A browser does not know the phone's numbers. */
export const phoneHint: PhoneHint = {
  phoneSelection() {
    setTimeout(() => selections.emit({ resultCode: NONE_PICKED }));
  },
  subscribe: selections.subscribe,
};
