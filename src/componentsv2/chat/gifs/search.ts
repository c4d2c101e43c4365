import { fetchHostedFile } from '../../../api/http/client';
import { GIF_RESTRICTION_FILE } from '../../../core/endpoints';

const words = [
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

/** Six of the words that many look for. */
export function drawTags(random = Math.random): string[] {
  const left = [...words];
  return Array.from({ length: 6 }, () => left.splice(Math.floor(random() * left.length), 1)).flat();
}

let restricted: readonly string[] = [];

/** Words that must not reach the GIF service. Where they do not come, the next visit asks again. */
export async function loadRestrictedWords(): Promise<void> {
  if (restricted.length > 0) return;
  const file = await fetchHostedFile<{ gifRestriction?: string[] }>(GIF_RESTRICTION_FILE);
  restricted = file?.gifRestriction ?? [];
}

const literally = (word: string): string => word.replace(/[$()*+.?[\\\]^{|}]/g, '\\$&');

/** The text with other words in the place of restricted ones. */
export function withoutRestricted(text: string, barred = restricted): string {
  if (barred.length === 0) return text;
  const pattern = new RegExp(`\\b(?:${barred.map(literally).join('|')})\\b`, 'gi');
  return text.replace(pattern, 'i am idiot');
}
