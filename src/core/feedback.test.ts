import { openFeedbackModal } from './feedback';

const now = Date.parse('2026-03-01T12:00:00Z');
const ago = (days: number, hours = 0) =>
  new Date(now - (days * 24 + hours) * 3_600_000).toISOString();

test.each([
  ['nothing known', null, true],
  ['never asked here', { rate: 0, ratedOn: ago(1) }, true],
  ['rated 10 days ago', { rate: 4, ratedOn: ago(10) }, false],
  ['rated 44 days and 23 hours ago', { rate: 4, ratedOn: ago(44, 23) }, false],
  ['rated 45 days ago', { rate: 4, ratedOn: ago(45) }, true],
  ['rated, nobody knows when', { rate: 4 }, false],
  ['closed 13 days ago', { rate: 0, Withdraw: ago(13) }, false],
  ['closed 14 days ago', { rate: 0, Withdraw: ago(14) }, true],
  ['asked at an unreadable time', { Withdraw: 'soon' }, false],
])('a user who was last heard of like this: %s', (_, record, expected) => {
  expect(openFeedbackModal(record, 'Withdraw', now)).toBe(expected);
});
