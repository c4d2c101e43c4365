import { createEmitter } from '../emitter';
import { noNumberSelected, type PhoneHint, type PhoneSelected } from './types';

const selections = createEmitter<PhoneSelected>();

/** A browser does not know the phone's numbers. */
export const phoneHint: PhoneHint = {
  phoneSelection() {
    setTimeout(() => selections.emit(noNumberSelected));
  },
  subscribe: selections.subscribe,
};
