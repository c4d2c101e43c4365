import { createContext } from 'react';
import type { View } from 'react-native';

/**
 * Called with the container of the focused field, so that the form keeps it and its error message
 * visible. Called with null when the field loses the focus.
 */
export const KeepFieldVisibleContext = createContext<(field: View | null) => void>(() => {});
