import { challengeEntries } from './privateEntries';

test.each([
  ['from the rival to nobody in particular', { data: { invited_by: '9' } }, true],
  ['from the user to the rival', { user_id: 9, data: { invited_by: 7 } }, true],
  ['from the rival to another user', { user_id: 8, data: { invited_by: 9 } }, false],
  [
    'from the rival to a league of another user',
    { owner_type: 'user_created', user_id: 8, data: { invited_by: 9 } },
    true,
  ],
  ['from another user', { data: { invited_by: 8 } }, false],
])('a private chat handles a challenge %s', (_case, invite, isIncluded) => {
  expect(challengeEntries([invite], '7_9')).toHaveLength(isIncluded ? 1 : 0);
});
