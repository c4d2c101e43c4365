import { challengeEntries } from './privateEntries';

test.each([
  ['by the rival, to nobody who is named', { data: { invited_by: '9' } }, true],
  ['by the user, to the rival', { user_id: 9, data: { invited_by: 7 } }, true],
  ['by the rival, to somebody else', { user_id: 8, data: { invited_by: 9 } }, false],
  [
    'by the rival, to a league that somebody else has made',
    { owner_type: 'user_created', user_id: 8, data: { invited_by: 9 } },
    true,
  ],
  ['by somebody else', { data: { invited_by: 8 } }, false],
])('a challenge %s, in the chat of two', (_case, invite, isIncluded) => {
  expect(challengeEntries([invite], '7_9')).toHaveLength(isIncluded ? 1 : 0);
});
