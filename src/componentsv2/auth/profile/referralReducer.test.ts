/*
 * Runs sequences of actions through `referralReducer` and checks `isConfirmed` and the message
 * derived from the final state. The table starts from an entry without a code; the separate test
 * starts from an invitation, which is confirmed before any response. The order of actions matters,
 * since a response counts only for the text that is current when it arrives.
 */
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
/**
 * Leave out `isTaken` to simulate a failed check, which sets neither an error nor a confirmation.
 */
const respond = (text: string, isTaken?: boolean): ReferralAction => ({
  type: 'response',
  text,
  isTaken,
});
/**
 * Shared by two rows. The second adds a change with the same text, as on blur, and the error has
 * to survive it.
 */
const unknownName = [type('Nobody'), respond('Nobody', false)];

// The third element lists only what differs from an unconfirmed code without a message. "Ash"
// shows the length error because its change is marked invalid; the reducer doesn't measure the
// text itself. After "AshaXI" is confirmed, typing "AshaX" resets it to unconfirmed.
test.each<[string, ReferralAction[], { referral?: boolean; message?: string }]>([
  ['empty', [type('A'), type('', true)], { message: 'referral cannot be empty' }],
  ['with a space', [type('Asha XI', true)], { message: 'Blank space are not allowed' }],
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
  ['without a response', [type('AshaXI')], {}],
  ['that exists', [type('AshaXI'), respond('AshaXI', true)], { referral: true }],
  ['that does not exist', unknownName, { message: 'referral is not available' }],
  [
    'that does not exist, after blur',
    [...unknownName, type('Nobody')],
    { message: 'referral is not available' },
  ],
  ['whose check failed', [type('AshaXI'), respond('AshaXI')], {}],
  ['changed after the response', [type('AshaXI'), respond('AshaXI', true), type('AshaX')], {}],
  ['changed before the response', [type('AshaX'), type('AshaXI'), respond('AshaX', false)], {}],
])('a code %s has the right state and message', (_, events, { referral = false, message = '' }) => {
  const entry = events.reduce(referralReducer, createReferralEntry(null));
  expect(entry.isConfirmed).toBe(referral);
  expect(getReferralMessage(entry)).toBe(message);
});

test('the code of an invitation is valid until the server rejects it', () => {
  const entry = createReferralEntry('AshaXI');
  expect(entry).toEqual({ code: 'AshaXI', isConfirmed: true });
  // `hideError` touches the error alone, so the invitation stays confirmed until the negative
  // response below.
  const pressed = referralReducer(entry, { type: 'hideError' });
  expect(pressed.isConfirmed).toBe(true);
  expect(referralReducer(pressed, respond('AshaXI', false)).isConfirmed).toBe(false);
});
