import { exactNumber } from '../../core/exactNumber';
import { booleanFields, numericFields } from './fieldTypes';
import { isPage } from './ownResponse';

const NUMBER = /^-?\d+(\.\d+)?$/;

const BOOLEANS: ReadonlyMap<unknown, boolean> = new Map<unknown, boolean>([
  [1, true],
  ['1', true],
  [0, false],
  ['0', false],
]);

/** Fields where null, or an empty record, says something else than "none". */
const TELLING_NULL = new Set(['extraWinningsPercentage']);
const TELLING_EMPTY = new Set([
  'winning_amount_splitup',
  'claimed_reward',
  'match_info_match_info',
]);

type Fields = Record<string, unknown>;

const isRecord = (value: unknown): value is Fields => typeof value === 'object' && value !== null;

/** Nothing, as some servers write it: null, or an empty record in the place of an empty list. */
const isNone = (value: unknown): boolean =>
  value === null || (isRecord(value) && !Array.isArray(value) && Object.keys(value).length === 0);

function readField(name: string, value: unknown): unknown {
  if (isNone(value)) {
    return (value === null ? TELLING_NULL : TELLING_EMPTY).has(name) ? value : undefined;
  }
  if (booleanFields.has(name)) return BOOLEANS.get(value) ?? readParts(value, name);
  if (typeof value !== 'string') return readParts(value, name);
  return numericFields.has(name) && NUMBER.test(value) ? exactNumber(value) : value;
}

/** The items of a list count as the field that holds it. */
function readParts(value: unknown, name = ''): unknown {
  if (Array.isArray(value)) {
    return value.filter((part) => !isNone(part)).map((part) => readField(name, part));
  }
  if (isRecord(value)) {
    for (const [name, field] of Object.entries(value)) value[name] = readField(name, field);
  }
  return value;
}

/**
 * An answer as the app reads it, whichever server has written it. What is none is undefined, so that
 * defaults hold for it; its key stays, and takes away what was known before. Amounts and counts can be
 * compared and added, while other texts in their places, such as "unlimited", stay. An answer that is
 * null as a whole, or a word such as "OK", counts as the empty body that others send.
 */
export const normalizeResponse = (response: unknown): unknown =>
  response === null || (typeof response === 'string' && !isPage(response))
    ? ''
    : readParts(response);
