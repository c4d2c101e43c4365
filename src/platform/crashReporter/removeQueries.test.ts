import { removeQueries } from './removeQueries';

test('a crash report contains URLs without their query strings', () => {
  const report = {
    message:
      'GET https://user.zorvani.example/wallet/verify?order_id=7 failed, then wss://x.example/a#b.',
    request: { url: 'https://zorvani.example/join?code=ZV1', query_string: [['code', 'ZV1']] },
    breadcrumbs: [
      { data: { url: 'https://user.zorvani.example/auth?mobile=9000000001', tries: 2 } },
    ],
    spans: [{ data: { 'http.query': '?ifsc=AMBR0000001', 'http.url': 'http://a.example?b' } }],
    level: null,
  };
  removeQueries(report);
  expect(report).toEqual({
    message: 'GET https://user.zorvani.example/wallet/verify failed, then wss://x.example/a',
    request: { url: 'https://zorvani.example/join' },
    breadcrumbs: [{ data: { url: 'https://user.zorvani.example/auth', tries: 2 } }],
    spans: [{ data: { 'http.url': 'http://a.example' } }],
    level: null,
  });
});

test.each(['a-', 'a://'])('a report with thousands of "%s" does not block the app', (text) => {
  const start = performance.now();
  removeQueries({ message: text.repeat(130_000 / text.length) });
  expect(performance.now() - start).toBeLessThan(1000);
});
