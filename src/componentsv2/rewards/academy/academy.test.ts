import { getArticleInfo } from './articleInfo';
import { extractUrl, hasLink } from './linkText';

test.each([
  ['www.cricketdesk.test/five', true, true],
  ['read this: https://cricketdesk.test/five, it is good', true, true],
  ['cricketdesk.test/five', false, true],
  ['cd.cricketxi', false, false],
  ['five captains', false, false],
  ['', false, false],
])('%j is valid as a link to the user’s own work: %s, to other work: %s', (text, own, others) => {
  expect([hasLink(text, true), hasLink(text, false)]).toEqual([own, others]);
});

test.each([
  ['www.cricketdesk.test/five ', 'https://www.cricketdesk.test/five'],
  ['read this: http://cricketdesk.test/five !', 'http://cricketdesk.test/five'],
])('the address in %j is %s', (text, address) => {
  expect(extractUrl(text)).toBe(address);
});

test.each([
  [
    { added_by: '5', added_by_name: 'AshaXI' },
    'academydashboard',
    { kind: 'sharer', name: 'You', isOwn: true },
  ],
  [
    { added_by: 6, added_by_name: 'Mihir' },
    'academydashboard',
    { kind: 'sharer', name: 'Mihir', isOwn: false },
  ],
  [
    { json_data: { domain: 'a.example' } },
    'academydashboard',
    { kind: 'site', domain: 'a.example' },
  ],
  [{}, 'academydashboard', { kind: 'space' }],
  [{}, 'myacademy', { kind: 'review' }],
  [{ added_by_name: 'You' }, undefined, { kind: 'none' }],
] as const)('for %j in %s, the card shows %j above the title', (article, from, info) => {
  expect(getArticleInfo(article, from, 5)).toEqual(info);
});
