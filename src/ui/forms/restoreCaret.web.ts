import type { TextInput } from 'react-native';

/**
 * Restores the caret's position. Browsers move it to the end if the text is changed during typing,
 * such as to upper case.
 */
export function restoreCaret(field: TextInput | null, typed: string): void {
  if (!(field instanceof HTMLInputElement)) return;
  const { selectionStart: caret } = field;
  queueMicrotask(() => {
    if (caret !== null && field.value !== typed) field.setSelectionRange(caret, caret);
  });
}
