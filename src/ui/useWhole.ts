import { useDeferredValue } from 'react';

/**
 * False while something is drawn for the first time: what nobody sees yet, such as the rest of a row,
 * can come right after it.
 */
export const useWhole = (): boolean => useDeferredValue(true, false);
