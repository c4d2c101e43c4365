import type { UserData } from '../../../core/records/user';
import { getKycState } from './getKycState';

const email: UserData = { email: 'a@b.example', email_verified: true };
const held: UserData = { pan_status: 'Hold', pan_number: 'ABCDE1234F' };
const bank = (beneficiary_status: string): UserData => ({ beneficiary_status });

test.each<[string, UserData, { isForPlayStore?: boolean; wasSent?: boolean }, object]>([
  ['no proof', {}, {}, { email: 'missing', pan: 'missing', todo: 'add', canPress: false }],
  [
    'a PAN that is added but not submitted',
    { ...email, pan_status: '', pan_number: 'ABCDE1234F', ...bank('Hold') },
    {},
    { pan: 'pending', todo: undefined, canPress: true, isSubmitted: false },
  ],
  [
    'no bank account in the Play Store build',
    { ...email, ...held },
    { isForPlayStore: true },
    { pan: 'pending', todo: undefined, canPress: true, isSubmitted: true },
  ],
  [
    'no bank account in other builds',
    { ...email, ...held },
    {},
    { bank: 'missing', todo: 'add', canPress: false, isSubmitted: false },
  ],
  [
    'an email address that is not verified',
    { ...held, ...bank('Verified') },
    {},
    { email: 'missing', todo: 'add', canPress: false },
  ],
  [
    'a rejected PAN',
    { ...email, pan_status: 'Rejected', pan_number: 'ABCDE1234F', ...bank('Hold') },
    { wasSent: true },
    { pan: 'rejected', todo: 'correct', canPress: false, isSubmitted: false },
  ],
  [
    'an unknown status',
    { ...email, pan_status: 'Unclear', pan_number: 'ABCDE1234F' },
    { isForPlayStore: true },
    { pan: 'missing', todo: undefined, canPress: false },
  ],
  [
    'proofs that were just submitted',
    { ...email, pan_number: 'ABCDE1234F', ...bank('Hold') },
    { wasSent: true },
    { isSubmitted: true },
  ],
  [
    'proofs that were just submitted with a verified bank account',
    { ...email, pan_number: 'ABCDE1234F', ...bank('Verified') },
    { wasSent: true },
    { isSubmitted: false },
  ],
  [
    'verified proofs',
    { ...email, pan_status: 'Verified', ...bank('Verified') },
    {},
    { isVerified: true, canPress: true, todo: undefined },
  ],
  [
    'a PAN that was verified soon after it was submitted',
    { ...email, pan_status: 'Verified' },
    { isForPlayStore: true, wasSent: true },
    { isVerified: true, isSubmitted: false },
  ],
])(
  'the state of the screen with %s',
  (_name, user, { isForPlayStore = false, wasSent = false }, state) => {
    expect(getKycState(user, isForPlayStore, wasSent)).toMatchObject(state);
  },
);
