import { startTransition, useEffect, useState } from 'react';
import { afterPaint } from './afterPaint';

/** False during the first paint. Components can render their invisible parts after it. */
export function useHasPainted(): boolean {
  const [hasPainted, setHasPainted] = useState(false);
  useEffect(() => afterPaint(() => startTransition(() => setHasPainted(true))), []);
  return hasPainted;
}
