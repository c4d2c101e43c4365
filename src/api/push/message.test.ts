import { isRecipient, type PushData } from './message';

const talk = { tag: '55_club_talk', title: 'Rockets' };
const club = { type: 'chat', tag: '55_club' };

test.each<[PushData, number | undefined, boolean]>([
  [{ ...club, participants: '[7,"42"]' }, 42, true],
  [{ ...club, participants: '[7,42]' }, 4, false],
  [{ ...club, participants: '[7,42]' }, undefined, false],
  [club, 42, false],
  [talk, 42, true],
  [talk, undefined, false],
  [{ ...club, club_invite: 'true', userId: '42' }, 42, true],
  [{ type: 'chat', tag: '7_42', userId: '42' }, 7, false],
  [{ title: 'Toss' }, undefined, true],
])('%j is for the signed-in user %s: %s', (message, id, expected) => {
  expect(isRecipient(message, { id })).toBe(expected);
});
