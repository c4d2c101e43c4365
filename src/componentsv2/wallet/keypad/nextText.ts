import type { Key } from './KeyGrid';

/** The text after a key; nothing when the key does not count. */
export function nextText(text: string, key: Key, ignoreLeadingZeroes = false): string | undefined {
  if (key === 'backspace') return text.slice(0, -1);
  if (ignoreLeadingZeroes && !text && Number(key) === 0) return undefined;
  return text + key;
}
