import type { UserData } from './records/user';
import { getAadhaarFailure, getAadhaarRefusal } from './aadhaarOutcome';

const hold = (comments?: unknown): UserData => ({
  aadhar_status: 'Hold',
  aadhar_comments: typeof comments === 'string' ? comments : JSON.stringify(comments),
});

test.each<[string, UserData | undefined, RegExp | null]>([
  ['verified', { aadhar_status: 'Verified' }, null],
  ['rejected', { aadhar_status: 'Rejected' }, /Please verify your Aadhaar/],
  ['no profile', undefined, /Please verify your Aadhaar/],
  [
    'the state goes before the age',
    hold({ userIsInRestrictedState: true, isOlderThan18: true }),
    /not allowed to play/,
  ],
  ['too young', hold({ isOlderThan18: false }), /below 18/],
  ['comments that say nothing', hold(null), /below 18/],
  [
    'the number of another account',
    hold({ isOlderThan18: true, userAlreadyExistsWithTheAadhar: true }),
    /linked with another/,
  ],
  ['held for no reason', hold({ isOlderThan18: true }), /Something went wrong/],
  ['comments that cannot be read', hold('{'), /Something went wrong/],
  ['no comments', hold(), /Something went wrong/],
])('%s', (_name, user, description) => {
  expect(getAadhaarFailure(user)?.description ?? null).toEqual(
    description && expect.stringMatching(description),
  );
});

test.each<[object, RegExp | undefined]>([
  [{ isOlderThan18: false }, /below 18/],
  [{ isOlderThan18: true, userAlreadyExistsWithTheAadhar: true }, /linked with another/],
  [{ userIsInRestrictedState: true, isOlderThan18: true }, undefined],
  [{ isOlderThan18: true }, undefined],
  [{}, undefined],
])('an Aadhaar on hold with %j is refused for good: %s', (comments, description) => {
  const refusal = getAadhaarRefusal(hold(comments));
  expect(refusal?.description).toEqual(description && expect.stringMatching(description));
  // A later check may have verified the user.
  expect(getAadhaarRefusal({ ...hold(comments), aadhar_status: 'Verified' })).toBeUndefined();
});
