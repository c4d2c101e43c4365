import { createEmitter } from '../emitter';
import type { VoiceEngine, VoiceEvents } from './types';

type EventTuples = { [Name in keyof VoiceEvents]: [Name, ...Parameters<VoiceEvents[Name]>] };

/** Connects the listeners of a voice engine with its events. */
export function createVoiceEvents() {
  const events = createEmitter<EventTuples[keyof VoiceEvents]>();
  const addListener: VoiceEngine['addListener'] = (name, listener) => {
    events.subscribe(([eventName, ...args]) => {
      if (eventName === name) (listener as (...all: unknown[]) => void)(...args);
    });
  };
  return { addListener, emit: (...event: EventTuples[keyof VoiceEvents]) => events.emit(event) };
}
