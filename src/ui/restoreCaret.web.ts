import type { TextInput } from 'react-native';

/** A browser throws the caret to the end of a text that is changed while it is typed, as into capitals. */
export function restoreCaret(field: TextInput | null, typed: string): void {
  if (!(field instanceof HTMLInputElement)) return;
  const { selectionStart: caret } = field;
  queueMicrotask(() => {
    if (caret !== null && field.value !== typed) field.setSelectionRange(caret, caret);
  });
}
