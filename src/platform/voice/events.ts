import { createEmitter } from '../emitter';
import type { VoiceEngine, VoiceEvents } from './types';

type Told = { [Name in keyof VoiceEvents]: [Name, ...Parameters<VoiceEvents[Name]>] };

/** What an engine tells, under the events' names. */
export function voiceEvents() {
  const events = createEmitter<Told[keyof VoiceEvents]>();
  const addListener: VoiceEngine['addListener'] = (name, listener) => {
    events.subscribe(([told, ...values]) => {
      if (told === name) (listener as (...all: unknown[]) => void)(...values);
    });
  };
  return { addListener, tell: (...event: Told[keyof VoiceEvents]) => events.emit(event) };
}
