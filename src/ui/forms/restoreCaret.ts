import type { TextInput } from 'react-native';

/** Phones keep the caret's position themselves. */
export const restoreCaret = (_field: TextInput | null, _typed: string): void => {};
