import { exactNumber } from '../../core/format/exactNumber';
import { booleanFields, numericFields } from './fieldTypes';
import { isHtmlPage } from './ownResponse';

const NUMBER = /^-?\d+(\.\d+)?$/;

const BOOLEANS: ReadonlyMap<unknown, boolean> = new Map<unknown, boolean>([
  [1, true],
  ['1', true],
  [0, false],
  ['0', false],
]);

/** Fields in which null, or an empty object, has a meaning of its own. */
const MEANINGFUL_NULLS = new Set(['extraWinningsPercentage']);
const MEANINGFUL_EMPTY_RECORDS = new Set([
  'winning_amount_splitup',
  'claimed_reward',
  'match_info_match_info',
]);

type Fields = Record<string, unknown>;

const isRecord = (value: unknown): value is Fields => typeof value === 'object' && value !== null;

/** True for null, and for an empty object, which some servers send instead of an empty list. */
const isEmptyValue = (value: unknown): boolean =>
  value === null || (isRecord(value) && !Array.isArray(value) && Object.keys(value).length === 0);

function normalizeField(name: string, value: unknown): unknown {
  if (isEmptyValue(value)) {
    return (value === null ? MEANINGFUL_NULLS : MEANINGFUL_EMPTY_RECORDS).has(name)
      ? value
      : undefined;
  }
  if (booleanFields.has(name)) return BOOLEANS.get(value) ?? normalizeParts(value, name);
  if (typeof value !== 'string') return normalizeParts(value, name);
  return numericFields.has(name) && NUMBER.test(value) ? exactNumber(value) : value;
}

/** Items of a list are converted like the field that contains the list. */
function normalizeParts(value: unknown, name = ''): unknown {
  if (Array.isArray(value)) {
    return value.filter((item) => !isEmptyValue(item)).map((item) => normalizeField(name, item));
  }
  if (isRecord(value)) {
    for (const [name, field] of Object.entries(value)) value[name] = normalizeField(name, field);
  }
  return value;
}

/**
 * Converts a response to the form that the app expects, whichever server has sent it:
 * - Null and empty objects become undefined, so that default values apply. The key stays, so that
 *   it removes the old value when the response is merged into the Redux store.
 * - Amounts and counts that were sent as strings become numbers. Other strings, such as
 *   "unlimited", stay.
 * - Flags that were sent as 1 and 0 become booleans.
 * - A body that is null or a single word, such as "OK", becomes an empty string.
 */
export const normalizeResponse = (response: unknown): unknown =>
  response === null || (typeof response === 'string' && !isHtmlPage(response))
    ? ''
    : normalizeParts(response);
