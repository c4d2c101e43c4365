import { createEmitter } from '../emitter';
import { noNumber, type PhoneHint, type PhoneSelected } from './types';

const selections = createEmitter<PhoneSelected>();

/** A browser does not know the phone's numbers. */
export const phoneHint: PhoneHint = {
  phoneSelection() {
    setTimeout(() => selections.emit(noNumber));
  },
  subscribe: selections.subscribe,
};
