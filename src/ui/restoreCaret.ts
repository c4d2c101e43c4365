import type { TextInput } from 'react-native';

/** On a phone the caret stays where it was by itself. */
export const restoreCaret = (_field: TextInput | null, _typed: string): void => {};
