/*
 * Replays lists of events through `enterReferral` and checks the resulting `referral` flag and the
 * message under the field. The first test starts from an empty entry, the second from an invited
 * code. Together they cover answers that are late, missing or negative.
 */
import { enterReferral, invitedWith, referralMessage, type ReferralEvent } from './referralEntry';

const type = (text: string, isRefused = false): ReferralEvent => ({
  type: 'change',
  text,
  isRefused,
});
/**
 * Without `isTaken` the answer stands for a check that settled nothing.
 */
const response = (text: string, isTaken?: boolean): ReferralEvent => ({
  type: 'answer',
  text,
  isTaken,
});
const unknown = [type('Nobody'), response('Nobody', false)];

// An expectation left out means `referral` false and no message. "12345" is answered as unknown,
// yet its message is about the missing letter, because the format rules come before availability.
// In the last row the answer for "AshaX" is dropped, as the code is "AshaXI" by then.
test.each<[string, ReferralEvent[], { referral?: boolean; message?: string }]>([
  ['empty', [type('A'), type('', true)], { message: 'referral cannot be empty' }],
  ['with a blank', [type('Asha XI', true)], { message: 'Blank space are not allowed' }],
  [
    'of digits',
    [type('12345'), response('12345', false)],
    { message: 'Username should contain atleast one alphabet.' },
  ],
  ['too short', [type('Ash', true)], { message: 'referral should be greater than 3 characters' }],
  [
    'too long',
    [type('AshaAshaAshaAsha', true)],
    { message: 'referral cannot be more than 15 characters' },
  ],
  ['not asked about yet', [type('AshaXI')], {}],
  ['that somebody has', [type('AshaXI'), response('AshaXI', true)], { referral: true }],
  ['that nobody has', unknown, { message: 'referral is not available' }],
  ['that nobody has, left', [...unknown, type('Nobody')], { message: 'referral is not available' }],
  ['about which nobody can tell', [type('AshaXI'), response('AshaXI')], {}],
  ['changed after the answer', [type('AshaXI'), response('AshaXI', true), type('AshaX')], {}],
  ['changed before the answer', [type('AshaX'), type('AshaXI'), response('AshaX', false)], {}],
])('a code %s', (_, events, { referral = false, message = '' }) => {
  const entry = events.reduce(enterReferral, invitedWith(null));
  expect(entry.referral).toBe(referral);
  expect(referralMessage(entry)).toBe(message);
});

test('the code of an invite counts until the server knows better', () => {
  const entry = invitedWith('AshaXI');
  expect(entry).toEqual({ code: 'AshaXI', referral: true });
  // Pressing play clears the mark but must leave `referral` alone, or an invited code would stop
  // counting before the server has answered.
  const pressed = enterReferral(entry, { type: 'play' });
  expect(pressed.referral).toBe(true);
  expect(enterReferral(pressed, response('AshaXI', false)).referral).toBe(false);
});
