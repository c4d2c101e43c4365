import { getRouteForLink } from './getRouteForLink';

const own = ['https://play.example', 'http://localhost:8081/'];

test.each([
  ['https://play.example/leaderboard', { name: 'Leaderboard' }],
  ['http://localhost:8081/history/', { name: 'History' }],
  [
    'https://play.example/wallet?deposit_amount=50&changeTab=1#top',
    { name: 'AddMoney', params: { deposit_amount: 50 } },
  ],
  ['https://play.example/wallet?deposit_amount=1e9', { name: 'AddMoney' }],
  ['https://play.example/', undefined],
  ['https://play.example/Settings', undefined],
  ['https://play.example.other/leaderboard', undefined],
  ['https://other.example/leaderboard', undefined],
])('%s opens the right route', (url, route) => {
  expect(getRouteForLink(url, own)).toEqual(route);
});

test('a link with thousands of slashes does not block the app', () => {
  const start = performance.now();
  expect(getRouteForLink(`https://play.example/a${'/'.repeat(130_000)}b`, own)).toBeUndefined();
  expect(performance.now() - start).toBeLessThan(1000);
});
