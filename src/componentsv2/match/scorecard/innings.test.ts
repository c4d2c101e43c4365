/*
 * Checks which tabs a cricket match gets at different stages, and how innings are paired for the
 * bowling. The cases build on a few shared innings records and override single fields.
 */
import type { Innings, MatchDetails } from '../../../core/records/score';
import { getCricketTabTitles, getInnings, getPairedIndex } from './innings';

/**
 * With `hasBegun` false, the record exists but its batting list is empty, which must not produce a
 * tab.
 */
const innings = (team_name: string, hasBegun = true): Innings => ({
  team_name,
  batting_stats: hasBegun ? [{ name: 'A Kottarath' }] : [],
});
const both = { innings1: innings('KNC'), innings2: innings('SNS') };
/**
 * Four records alone do not make a test match: the 'odi' case below reuses them and expects two
 * tabs.
 */
const test4 = { ...both, innings3: innings('KNC'), innings4: innings('SNS') };
const others = ['Full Squad', 'Summary'];

test.each<[string, MatchDetails | undefined, string[]]>([
  ['no score', undefined, []],
  ['two innings', { ...both, venue: 'Ratnapur' }, ['KNC   ', 'SNS   ', ...others]],
  [
    'the first one on',
    { ...both, innings2: innings('SNS', false), toss: 'KNC bat' },
    ['KNC   ', ...others],
  ],
  ['an innings without the next one', { innings1: innings('KNC') }, ['KNC   ']],
  [
    'a test match',
    { ...test4, format: 'test', toss: 'KNC bat' },
    ['KNC  Inn 1 ', 'SNS  Inn 1 ', 'KNC  Inn 2 ', 'SNS  Inn 2 ', ...others],
  ],
  [
    'a test match before its last innings',
    { ...test4, format: 'test', innings4: innings('SNS', false) },
    ['KNC  Inn 1 ', 'SNS  Inn 1 ', 'KNC  Inn 2 '],
  ],
  ['two innings and more records', { ...test4, format: 'odi' }, ['KNC   ', 'SNS   ']],
])('the tabs are right for %s', (_name, details, titles) => {
  // Comparing arrays checks the order and the exact spacing of the titles as well.
  expect(Object.values(getCricketTabTitles(details))).toEqual(titles);
});

test('getPairedIndex returns the other innings of the pair', () => {
  // The 'test' format is needed here, since other formats would yield two positions.
  const places = getInnings({ ...test4, format: 'test' }).map((_, index) => getPairedIndex(index));
  expect(places).toEqual([1, 0, 3, 2]);
});
