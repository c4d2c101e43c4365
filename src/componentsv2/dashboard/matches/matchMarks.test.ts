/*
 * Checks the pure functions behind the card's border, centre mark and amounts, without rendering
 * anything. The border cases use one fixed time, so the limits can be tested to the minute. Many
 * rows combine fields that would lead to different results alone, and so pin down which one wins.
 */
import type { Match } from '../../../core/records/match';
import { getGain, isInReview } from './matchGain';
import { getBorderColour, getCentreMark } from './matchMarks';

const now = Date.parse('2024-05-01T10:00:00Z');
const inMinutes = (minutes: number) => new Date(now + minutes * 60_000).toISOString();

/**
 * Written out again because matchMarks doesn't export its colours. A changed colour has to be
 * changed here too.
 */
const [red, green, purple, none] = ['#F95F5F', '#00CE22', '#743DD5', 'rgba(255,255,255,0.08)'];

// Live comes before announced lineups, and a close start before joined leagues. The limit of 30
// minutes is exclusive: 29 gives green and 30 purple. A match that is over is green because its
// start lies in the past, which also counts as soon. Without a date, the comparison with NaN is
// false, and the status alone gives purple.
test.each<[string, Match, string]>([
  [
    'that is live',
    { match_status: 'ongoing', match_date: inMinutes(-60), playing_xi_added: true },
    red,
  ],
  [
    'that starts soon',
    { match_status: 'upcoming', match_date: inMinutes(29), leagues_joined: 2 },
    green,
  ],
  [
    'with announced lineups',
    { match_status: 'upcoming', match_date: inMinutes(90), playing_xi_added: true },
    green,
  ],
  ['that is over', { match_status: 'completed', match_date: inMinutes(-600) }, green],
  ['that is upcoming', { match_status: 'upcoming', match_date: inMinutes(30) }, purple],
  ['without a start date', { match_status: 'upcoming' }, purple],
  [
    'that was cancelled after the user had joined',
    { match_status: 'cancelled', match_date: inMinutes(90), leagues_joined: 1 },
    purple,
  ],
  ['that was cancelled', { match_status: 'cancelled', match_date: inMinutes(90) }, none],
])('the border has the right colour for a match %s', (_, match, colour) => {
  expect(getBorderColour(match, now)).toBe(colour);
});

// Lineups replace the number of joined leagues only while the match is upcoming. Zero joined
// leagues give undefined rather than 0, so the card shows no badge.
test.each<[Match, ReturnType<typeof getCentreMark>]>([
  [{ match_status: 'upcoming', leagues_joined: 3 }, 3],
  [{ match_status: 'upcoming', leagues_joined: 3, playing_xi_added: true }, 'Lineups Out'],
  [{ match_status: 'ongoing', leagues_joined: 3, playing_xi_added: true }, 3],
  [{ match_status: 'ongoing', leagues_joined: 0, playing_xi_added: true }, undefined],
])('the mark between the teams of %j is %s', (match, mark) => {
  expect(getCentreMark(match)).toBe(mark);
});

// The amount and the review are independent: a refund of 49.5 is returned as ₹49 even during the
// review. Without league_winning_done, the match doesn't count as in review.
test.each<[Match, string | undefined, boolean]>([
  [{ won_amount: 120.75, refund_amount: 5, league_winning_done: 1 }, 'Won ₹120', false],
  [{ refund_amount: 49.5, league_winning_done: 0 }, 'Refund ₹49', true],
  [{ won_amount: 0, refund_amount: 0 }, undefined, false],
])('the gain of %j is %s', (match, gain, inReview) => {
  // getGain returns undefined when both amounts are zero. The empty object keeps the destructuring
  // from throwing, and label then stays undefined as the expected value.
  const { label, amount } = getGain(match) ?? {};
  expect(label && `${label} ${amount}`).toBe(gain);
  expect(isInReview(match)).toBe(inReview);
});
