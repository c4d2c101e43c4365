import { categoryEvent, categoryTabs } from './categoryTabs';

test.each([
  [
    ['pyramid', 'h2h', 'head_to_head', 'multiplier', 'rival_leagues'],
    ['Superstars', 'H2H', 'Battles', 'Multiplier', 'Rival'],
  ],
  [
    ['all_star', 'man_of_the_match', 'pyramid'],
    ['AllStars', 'Superstars'],
  ],
  [['constructor'], ['']],
  [undefined, []],
])('the kinds %j have the tabs %j', (kinds, titles) => {
  expect(categoryTabs(kinds).map(({ title }) => title)).toEqual(titles);
});

test('two slots are one category, more are another', () => {
  const categories = categoryTabs(['h2h', 'head_to_head']).map(({ category }) => category);
  expect(categories).toEqual(['head_to_head', 'battles']);
});

test.each([
  [1, 1, 'ckt_h2h'],
  [4, '2', 'fb_rival_leagues'],
  [5, 1, undefined],
])('at place %d in sport %s: %s', (position, sportId, event) => {
  expect(categoryEvent(position, sportId)).toBe(event);
});
