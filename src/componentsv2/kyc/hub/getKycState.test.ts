import type { UserData } from '../../../core/records/user';
import { getKycState } from './getKycState';

const email: UserData = { email: 'a@b.example', email_verified: true };
const held: UserData = { pan_status: 'Hold', pan_number: 'ABCDE1234F' };
const bank = (beneficiary_status: string): UserData => ({ beneficiary_status });

test.each<[string, UserData, { isForPlayStore?: boolean; wasSent?: boolean }, object]>([
  ['nothing yet', {}, {}, { email: 'missing', pan: 'missing', todo: 'add', canPress: false }],
  [
    'a PAN that was added and not handed in',
    { ...email, pan_status: '', pan_number: 'ABCDE1234F', ...bank('Hold') },
    {},
    { pan: 'pending', todo: undefined, canPress: true, isSubmitted: false },
  ],
  [
    'the store asks for no bank account',
    { ...email, ...held },
    { isForPlayStore: true },
    { pan: 'pending', todo: undefined, canPress: true, isSubmitted: true },
  ],
  [
    'elsewhere it is missing',
    { ...email, ...held },
    {},
    { bank: 'missing', todo: 'add', canPress: false, isSubmitted: false },
  ],
  [
    'an address that is not verified holds up everything',
    { ...held, ...bank('Verified') },
    {},
    { email: 'missing', todo: 'add', canPress: false },
  ],
  [
    'a refusal is to be corrected, and is not with anybody',
    { ...email, pan_status: 'Rejected', pan_number: 'ABCDE1234F', ...bank('Hold') },
    { wasSent: true },
    { pan: 'rejected', todo: 'correct', canPress: false, isSubmitted: false },
  ],
  [
    'a status that nobody knows',
    { ...email, pan_status: 'Unclear', pan_number: 'ABCDE1234F' },
    { isForPlayStore: true },
    { pan: 'missing', todo: undefined, canPress: false },
  ],
  [
    'just handed in',
    { ...email, pan_number: 'ABCDE1234F', ...bank('Hold') },
    { wasSent: true },
    { isSubmitted: true },
  ],
  [
    'just handed in, with an account that was verified before',
    { ...email, pan_number: 'ABCDE1234F', ...bank('Verified') },
    { wasSent: true },
    { isSubmitted: false },
  ],
  [
    'all verified',
    { ...email, pan_status: 'Verified', ...bank('Verified') },
    {},
    { isVerified: true, canPress: true, todo: undefined },
  ],
  [
    'verified soon after it was handed in',
    { ...email, pan_status: 'Verified' },
    { isForPlayStore: true, wasSent: true },
    { isVerified: true, isSubmitted: false },
  ],
])('%s', (_name, user, { isForPlayStore = false, wasSent = false }, state) => {
  expect(getKycState(user, isForPlayStore, wasSent)).toMatchObject(state);
});
