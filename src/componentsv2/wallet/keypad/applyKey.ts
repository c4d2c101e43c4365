import type { Key } from './KeyGrid';

/** Returns undefined if the key has no effect. */
export function applyKey(text: string, key: Key, ignoreLeadingZeroes = false): string | undefined {
  if (key === 'backspace') return text.slice(0, -1);
  if (ignoreLeadingZeroes && !text && Number(key) === 0) return undefined;
  return text + key;
}
