import { exactNumber } from '../../core/exactNumber';
import { booleanFields, numericFields } from './fieldTypes';
import { isHtmlPage } from './ownResponse';

const NUMBER = /^-?\d+(\.\d+)?$/;

const BOOLEANS: ReadonlyMap<unknown, boolean> = new Map<unknown, boolean>([
  [1, true],
  ['1', true],
  [0, false],
  ['0', false],
]);

/** Fields where null, or an empty record, says something else than "none". */
const MEANINGFUL_NULLS = new Set(['extraWinningsPercentage']);
const MEANINGFUL_EMPTY_RECORDS = new Set([
  'winning_amount_splitup',
  'claimed_reward',
  'match_info_match_info',
]);

type Fields = Record<string, unknown>;

const isRecord = (value: unknown): value is Fields => typeof value === 'object' && value !== null;

/** Nothing, as some servers write it: null, or an empty record in the place of an empty list. */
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

/** The items of a list count as the field that holds it. */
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
 * An answer as the app reads it, whichever server has written it. What is none is undefined, so that
 * defaults hold for it; its key stays, and takes away what was known before. Amounts and counts can be
 * compared and added, while other texts in their places, such as "unlimited", stay. An answer that is
 * null as a whole, or a word such as "OK", counts as the empty body that others send.
 */
export const normalizeResponse = (response: unknown): unknown =>
  response === null || (typeof response === 'string' && !isHtmlPage(response))
    ? ''
    : normalizeParts(response);
