import { fetchHostedFile } from '../../../api/http/client';
import { GIF_RESTRICTION_FILE } from '../../../core/endpoints';

const tagWords = [
  'Cricket',
  'soccer',
  'funny',
  'angry',
  'crying',
  'laugh',
  'thanks',
  'challenge',
  'winning',
  'money',
  'please',
  'broke',
  'rich',
  'confused',
];

export function pickRandomTags(random = Math.random): string[] {
  const remaining = [...tagWords];
  return Array.from({ length: 6 }, () =>
    remaining.splice(Math.floor(random() * remaining.length), 1),
  ).flat();
}

let restricted: readonly string[] = [];

/**
 * Loads words that must not be sent to the GIF service. After a failure, the next search tries
 * again.
 */
export async function loadRestrictedWords(): Promise<void> {
  if (restricted.length > 0) return;
  const file = await fetchHostedFile<{ gifRestriction?: string[] }>(GIF_RESTRICTION_FILE);
  restricted = file?.gifRestriction ?? [];
}

const escapeRegExp = (word: string): string => word.replace(/[$()*+.?[\\\]^{|}]/g, '\\$&');

export function replaceRestrictedWords(text: string, words = restricted): string {
  if (words.length === 0) return text;
  const pattern = new RegExp(`\\b(?:${words.map(escapeRegExp).join('|')})\\b`, 'gi');
  return text.replace(pattern, 'i am idiot');
}
