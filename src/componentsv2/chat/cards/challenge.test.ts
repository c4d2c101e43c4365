import dayjs from 'dayjs';

import type { LeagueInviteRecord } from '../../../core/records/social';
import { type ChatEntry, getCardKind, parseChallenges } from '../room/entries';
import { formatChallengeTime, getChallengeOutcome, getChallengeTitle } from './challenge';

const entry = (more: Partial<ChatEntry>): ChatEntry => ({
  id: '1',
  chatId: '7_5_match',
  senderId: 1,
  type: 'invite',
  content: '',
  createdAt: '',
  ...more,
});
const winners = [{ user_id: 1, team_name: 'Asha' }];

test.each<[string, Partial<ChatEntry>, inRoom: string | undefined, inLobby?: string]>([
  ['a text', { type: 'text', content: 'Hi' }, undefined],
  ['an empty message', { type: 'text' }, 'expired'],
  ['an invalid challenge', parseChallenges([entry({ content: '{' })])[0]!, 'expired'],
  ['an upcoming match', { challenge: { match_status: 'upcoming' } }, 'challenge'],
  ['an ongoing match', { challenge: { match_status: 'ongoing' } }, 'challenge', 'expired'],
  ['a completed league', { challenge: { match_status: 'completed', winners } }, 'result'],
  ['a league without winners', { challenge: { match_status: 'completed' } }, 'expired'],
  ['a club invitation', { type: 'club', clubInvite: { id: 3 } }, 'clubInvite'],
])('chats and lobbies show the right card for %s', (_, more, inRoom, inLobby = inRoom) => {
  expect([getCardKind(entry(more), false), getCardKind(entry(more), true)]).toEqual([
    inRoom,
    inLobby,
  ]);
});

test('the title of a challenge contains the number of invitations and the match', () => {
  const content = { invites: 3, match_name: 'A vs B' };
  expect(getChallengeTitle(content, false, true)).toEqual({
    count: '2+',
    text: 'players challenged you in',
  });
  expect(getChallengeTitle({ invites: 1 }, false, true)).toEqual({ text: 'Can you beat me in' });
  expect(getChallengeTitle(content, true, false)).toEqual({
    text: 'You challenged in',
    match: 'A vs B',
  });
});

const now = dayjs('2026-03-14T12:00:00');
test.each<[LeagueInviteRecord, string | undefined]>([
  [{ date: '2026-03-16T18:30:00', match_status: 'upcoming' }, '16-Mar 06:30 pm'],
  [{ date: '2026-03-16T18:30:00', match_status: 'cancelled' }, '16-Mar 06:30 pm'],
  [{ date: '2026-03-15T11:00:00', match_status: 'upcoming' }, undefined],
  [{ date: '2026-03-15T11:00:00', match_status: 'cancelled' }, 'Expired'],
  [{ date: '2026-03-14T11:00:00', match_status: 'ongoing' }, 'Expired'],
  [
    { date: '2026-03-14T11:00:00', match_status: 'ongoing', user_points: 5, rival_points: 7 },
    undefined,
  ],
])('the time shown for %j is %s', (content, time) => {
  expect(formatChallengeTime(content, now.valueOf())).toBe(time);
});

test.each<[string, LeagueInviteRecord, 'private' | 'club', string]>([
  [
    'more points than the rival',
    { user_points: 9, rival_points: 8 },
    'private',
    'You won the challenge in',
  ],
  ['fewer points', { user_points: 7, rival_points: 8 }, 'private', 'Ravi won the challenge in'],
  ['equal points', { user_points: 8, rival_points: 8 }, 'private', 'You both got same points in'],
  [
    'one winner in a club',
    { winners: [{ user_id: 2, team_name: 'Leela' }] },
    'club',
    'Leela won the',
  ],
  [
    'two winners in a club',
    { winners: [{ user_id: 2, team_name: 'Leela' }, ...winners] },
    'club',
    'You Leela got same points in',
  ],
])('the result text is correct for %s', (_, content, kind, text) => {
  const place = { kind, userId: 1, rival: { teamName: 'Ravi' } };
  const match = { t1_short_name: 'AAA', t2_short_name: 'BBB' };
  const outcome = getChallengeOutcome({ ...content, ...match }, place);
  expect(outcome.text).toMatch(new RegExp(`^${text}.*AAA vs BBB$`));
});
