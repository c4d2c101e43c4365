import { getAadhaarFailure, getAadhaarRefusal } from './aadhaarOutcome';
import type { UserData } from './records/user';

const hold = (comments?: unknown): UserData => ({
  aadhar_status: 'Hold',
  aadhar_comments: typeof comments === 'string' ? comments : JSON.stringify(comments),
});

test.each<[string, UserData | undefined, RegExp | null]>([
  ['a verified Aadhaar has no failure', { aadhar_status: 'Verified' }, null],
  [
    'a rejected Aadhaar must be verified',
    { aadhar_status: 'Rejected' },
    /Please verify your Aadhaar/,
  ],
  [
    'a missing profile means that the Aadhaar must be verified',
    undefined,
    /Please verify your Aadhaar/,
  ],
  [
    'a restricted state is reported before the age',
    hold({ userIsInRestrictedState: true, isOlderThan18: true }),
    /not allowed to play/,
  ],
  ['an age below 18 is reported', hold({ isOlderThan18: false }), /below 18/],
  ['empty comments are reported as an age below 18', hold(null), /below 18/],
  [
    'an Aadhaar that another account uses is reported',
    hold({ isOlderThan18: true, userAlreadyExistsWithTheAadhar: true }),
    /linked with another/,
  ],
  [
    'a hold without a reason is reported as an unknown error',
    hold({ isOlderThan18: true }),
    /Something went wrong/,
  ],
  ['unreadable comments are reported as an unknown error', hold('{'), /Something went wrong/],
  ['missing comments are reported as an unknown error', hold(), /Something went wrong/],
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
])('an Aadhaar on hold with the comments %j is refused for good: %s', (comments, description) => {
  const refusal = getAadhaarRefusal(hold(comments));
  expect(refusal?.description).toEqual(description && expect.stringMatching(description));
  // The user may have been verified since then.
  expect(getAadhaarRefusal({ ...hold(comments), aadhar_status: 'Verified' })).toBeUndefined();
});
