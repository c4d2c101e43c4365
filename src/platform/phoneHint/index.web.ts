/*
 * Answers each `phoneSelection` with `noNumberSelected`, from a timer, so that a caller who
 * subscribes right after the call still hears it.
 */
import { createEmitter } from '../emitter';
import { noNumberSelected, type PhoneHint, type PhoneSelected } from './types';

const selections = createEmitter<PhoneSelected>();

/** Browsers don't know the phone's numbers. */
export const phoneHint: PhoneHint = {
  phoneSelection() {
    setTimeout(() => selections.emit(noNumberSelected));
  },
  subscribe: selections.subscribe,
};
