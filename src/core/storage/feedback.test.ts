import { openFeedbackModal } from './feedback';

const now = Date.parse('2026-03-01T12:00:00Z');
const ago = (days: number, hours = 0) =>
  new Date(now - (days * 24 + hours) * 3_600_000).toISOString();

test.each([
  ['no stored record', null, true],
  ['never asked on this screen', { rate: 0, ratedOn: ago(1) }, true],
  ['rated 10 days ago', { rate: 4, ratedOn: ago(10) }, false],
  ['rated 44 days and 23 hours ago', { rate: 4, ratedOn: ago(44, 23) }, false],
  ['rated 45 days ago', { rate: 4, ratedOn: ago(45) }, true],
  ['rated at an unknown time', { rate: 4 }, false],
  ['dismissed 13 days ago', { rate: 0, Withdraw: ago(13) }, false],
  ['dismissed 14 days ago', { rate: 0, Withdraw: ago(14) }, true],
  ['asked at an unreadable time', { Withdraw: 'soon' }, false],
])('the app asks for a rating only after the right interval: %s', (_, record, expected) => {
  expect(openFeedbackModal(record, 'Withdraw', now)).toBe(expected);
});
