import { createContext } from 'react';
import type { View } from 'react-native';

/** Takes the field that is typed into, with what is said under it, for the page of a form to keep in sight. */
export const KeepFieldVisibleContext = createContext<(field: View | null) => void>(() => {});
