import { getReviewStatus, isKycComplete, maskAadhaarNumber } from './proofs';

test('a document is in review until it is verified or rejected', () => {
  const reviews = ['Hold', '', null, undefined, 'Verified', 'Rejected', 'Lost'].map(
    getReviewStatus,
  );
  expect(reviews).toEqual([
    ...Array<string>(4).fill('In-review'),
    'Verified',
    'Rejected',
    undefined,
  ]);
});

test('the documents that a withdrawal needs depend on the build', () => {
  const user = { email: 'asha@zorvani.example', pan_status: 'Verified' };
  expect(isKycComplete({ ...user, beneficiary_status: 'Verified' }, false)).toBe(true);
  expect(isKycComplete({ ...user, beneficiary_status: 'Verified' }, true)).toBe(false);
  expect(isKycComplete({ ...user, aadhar_status: 'Verified' }, true)).toBe(true);
  expect(isKycComplete({ ...user, aadhar_status: 'Verified', pan_status: 'Hold' }, true)).toBe(
    false,
  );
});

test('only four digits of an Aadhaar number are shown', () => {
  expect(maskAadhaarNumber('400012345678')).toBe('**** **** 5678');
  expect(maskAadhaarNumber('5678')).toBe('**** **** 5678');
  expect(maskAadhaarNumber('1234567890')).toBe('**** **** 1234');
  expect(maskAadhaarNumber()).toBe('**** **** ****');
});
