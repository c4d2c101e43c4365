import {
  createReferralEntry,
  getReferralMessage,
  referralReducer,
  type ReferralAction,
} from './referralReducer';

const type = (text: string, isInvalid = false): ReferralAction => ({
  type: 'change',
  text,
  isInvalid,
});
const respond = (text: string, isTaken?: boolean): ReferralAction => ({
  type: 'response',
  text,
  isTaken,
});
const unknownName = [type('Nobody'), respond('Nobody', false)];

test.each<[string, ReferralAction[], { referral?: boolean; message?: string }]>([
  ['empty', [type('A'), type('', true)], { message: 'referral cannot be empty' }],
  ['with a blank', [type('Asha XI', true)], { message: 'Blank space are not allowed' }],
  [
    'of digits',
    [type('12345'), respond('12345', false)],
    { message: 'Username should contain atleast one alphabet.' },
  ],
  ['too short', [type('Ash', true)], { message: 'referral should be greater than 3 characters' }],
  [
    'too long',
    [type('AshaAshaAshaAsha', true)],
    { message: 'referral cannot be more than 15 characters' },
  ],
  ['not asked about yet', [type('AshaXI')], {}],
  ['that somebody has', [type('AshaXI'), respond('AshaXI', true)], { referral: true }],
  ['that nobody has', unknownName, { message: 'referral is not available' }],
  [
    'that nobody has, left',
    [...unknownName, type('Nobody')],
    { message: 'referral is not available' },
  ],
  ['about which nobody can tell', [type('AshaXI'), respond('AshaXI')], {}],
  ['changed after the answer', [type('AshaXI'), respond('AshaXI', true), type('AshaX')], {}],
  ['changed before the answer', [type('AshaX'), type('AshaXI'), respond('AshaX', false)], {}],
])('a code %s', (_, events, { referral = false, message = '' }) => {
  const entry = events.reduce(referralReducer, createReferralEntry(null));
  expect(entry.isConfirmed).toBe(referral);
  expect(getReferralMessage(entry)).toBe(message);
});

test('the code of an invite counts until the server knows better', () => {
  const entry = createReferralEntry('AshaXI');
  expect(entry).toEqual({ code: 'AshaXI', isConfirmed: true });
  const pressed = referralReducer(entry, { type: 'confirm' });
  expect(pressed.isConfirmed).toBe(true);
  expect(referralReducer(pressed, respond('AshaXI', false)).isConfirmed).toBe(false);
});
