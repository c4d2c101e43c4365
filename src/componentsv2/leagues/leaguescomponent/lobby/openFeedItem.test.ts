/*
 * Checks which route each kind of post opens, with the exact arguments. Rows without a route
 * expect no navigation at all, such as a `javascript:` link.
 */
import { openFeedItem } from './openFeedItem';

const page = 'https://www.zorvani.example/rules';

test.each([
  ['offers', '', ['Wallet']],
  ['url', `${page}$$Rules`, ['StaticWebView', { title: 'Rules', webUrl: page }]],
  ['url', page, ['StaticWebView', { title: undefined, webUrl: page }]],
  ['url', 'javascript:alert(1)$$Rules', undefined],
  ['toss', '', ['PickSquad', { matchId: 7, sportId: 1 }]],
  ['commentary', 'Four!', undefined],
])('an item of kind %s with "%s" opens %j', (kind, value, route) => {
  const navigate = jest.fn();
  const match = { matchId: 7, sportId: 1, matchStatus: 'upcoming' } as const;
  // Reports zero squads at once, so the `toss` row must lead to `PickSquad`.
  const whenSquadsLoaded = async (decide: (squads: number) => void) => decide(0);
  openFeedItem(kind, value, {
    ...match,
    navigation: { navigate },
    showSquads: () => {},
    whenSquadsLoaded,
  });
  expect(navigate.mock.calls).toEqual(route ? [route] : []);
});
