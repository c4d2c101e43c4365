import { getCategoryEvent, getCategoryTabs } from './categoryTabs';

test.each([
  [
    ['pyramid', 'h2h', 'head_to_head', 'multiplier', 'rival_leagues'],
    ['Superstars', 'H2H', 'Battles', 'Multiplier', 'Rival'],
  ],
  [
    ['all_star', 'man_of_the_match', 'pyramid'],
    ['AllStars', 'Superstars'],
  ],
  [['new_type', 'constructor', 'pyramid'], ['Superstars']],
  [undefined, []],
])('the league types %j have the tabs %j', (kinds, titles) => {
  expect(getCategoryTabs(kinds).map(({ title }) => title)).toEqual(titles);
});

test('leagues with two slots and leagues with more are separate categories', () => {
  const categories = getCategoryTabs(['h2h', 'head_to_head']).map(({ category }) => category);
  expect(categories).toEqual(['head_to_head', 'battles']);
});

test.each([
  [1, 1, 'ckt_h2h'],
  [4, '2', 'fb_rival_leagues'],
  [5, 1, undefined],
])('opening the tab at position %d in sport %s logs %s', (position, sportId, event) => {
  expect(getCategoryEvent(position, sportId)).toBe(event);
});
