import { startTransition, useEffect, useState } from 'react';
import { afterPaint } from './afterPaint';

/**
 * False until something that is new is on the screen: what nobody sees yet, such as the rest of a row,
 * can come after that.
 */
export function useHasPainted(): boolean {
  const [hasPainted, setHasPainted] = useState(false);
  useEffect(() => afterPaint(() => startTransition(() => setHasPainted(true))), []);
  return hasPainted;
}
