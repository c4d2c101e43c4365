/*
 * Runs the action creators of people.ts through testActionCreators and then checks two lasting
 * effects. Each row of the table holds a function that makes the call, the effects expected on
 * success and, where a request can fail, the effects expected then. The last two tests make no
 * calls themselves: they read the analytics mock and the phone storage as the table rows left
 * them. They therefore depend on those rows having run first and cannot pass alone.
 */
import {
  callbackMock,
  nonEmptyList,
  setUpSignedInUser,
  testActionCreators,
  type Effect,
} from '../../../test/actionCreators';
import { analytics } from '../../../test/platform/analytics';
import { storage } from '../../../test/platform/storage';
import * as t from '../../core/actionTypes';
import * as older from './people';

/**
 * One user is shared by the whole table, so changes made by one row, such as a linked bank
 * account, are still there for the next.
 */
const { sandbox, me } = setUpSignedInUser();
const TRY_AGAIN = 'Unable to process your request, please try again';
const NO_EMAIL = 'Unable to send verification email. Please try again.';
const email = 'asha@zorvani.example';
/**
 * Pieces of these values are searched for in the analytics test below. A value changed here must
 * be changed there too, or that test would look for text that was never sent.
 */
const pan = { pan_name: 'ASHA VERULKAR', dob: '1994-08-12T00:30:00.000Z' };
const bank = { name: 'Asha Verulkar', bankAccount: '123456789012', ifsc: 'AMBR0000001' };
/**
 * Each inner array holds the arguments of one call, so this means a single call with false.
 */
const refused = { callbackCalls: [[false]] };
const failsWith = (title: string, description: string): Effect => ({
  failure: [title, description],
});
/** Only one bank account can be linked, and it can be unlinked only after 14 days. */
function unlinkBank(): void {
  // 15 days are 1,296,000,000 ms, one day past the waiting time, so even an account linked just
  // before this call can be unlinked.
  sandbox.world.advance(15 * 24 * 60 * 60_000);
  // With no bank account listed there is nothing to unlink, so the helper can run before the first
  // link as well as after one.
  if (sandbox.world.payouts.listed(me()).bank.length > 0) sandbox.world.payouts.unlink(me());
}

// The pair [true, false] in the first row reads as available, not failed. The ampersand in that
// team name would split the query string if it were sent unescaped. In createProfile the referral
// code is not 'worldcup', so the bonus must be 25 now and 175 later, 200 in all.
testActionCreators<typeof older>(sandbox, {
  checkTeamNameAvailability: [
    () => older.checkTeamNameAvailability('Free & Easy', callbackMock),
    { callbackCalls: [[true, false]], dispatched: [] },
    { callbackCalls: [[false, true]] },
  ],
  createProfile: [
    () =>
      older.createProfile({ team_name: 'NewHere', dob: '1990-08-12', referal_code: 'FreshGuard' }),
    {
      state: {
        'userReducer.userData.team_name': 'NewHere',
        'userReducer.userData.referred_by': 'FreshGuard',
        'commonReducer.signUpBonusAmount': 25,
        'commonReducer.remainingSignUpBonusAmount': 175,
        'commonReducer.totalSignUpBonusAmount': 200,
      },
    },
    failsWith('Profile Creation Failed', 'Unable to create profile. Please try again.'),
  ],
  showSendOTP: [() => older.showSendOTP(), { dispatched: [{ type: t.SHOW_SEND_OTP }] }],
  showVerifyOTP: [() => older.showVerifyOTP(), { dispatched: [{ type: t.SHOW_VERIFY_OTP }] }],
  disableResetPasswordFlag: [
    () => older.disableResetPasswordFlag(),
    { dispatched: [{ type: t.DISABLE_RESET_PASSWORD_FLAG }] },
  ],
  resendEmail: [
    () => older.resendEmail(email, callbackMock),
    { callbackCalls: [[true]], dispatched: [{ type: t.TOGGLE_ERROR_MESSAGE, showToast: false }] },
    { failure: ['Resend Email Failed', NO_EMAIL] },
  ],
  addPanDetails: [
    () => older.addPanDetails({ ...pan, pan_number: 'ABCPV1235K' }, true, callbackMock),
    {
      callbackCalls: [[true]],
      success: ['Pan Details Added', 'Please wait for Pan Verification to complete'],
      state: { 'userReducer.userData.pan_number': 'ABCPV1235K' },
    },
    { failure: ['Unable to add PAN details', TRY_AGAIN] },
  ],
  addBankDetails: [
    () => {
      // Must come before the add: an account still linked from an earlier run would block the new
      // one.
      unlinkBank();
      // Passing false takes the POST path, while the PAN row above passes true and so covers PUT.
      return older.addBankDetails({ ...bank, address1: 'Fort' }, false);
    },
    {
      success: ['Bank Details Added', 'Please wait for Bank Verification to complete'],
      state: { 'userReducer.userData.beneficiary_added': true },
    },
    { failure: ['Unable to add bank details', TRY_AGAIN] },
  ],
  readNotification: [() => older.readNotification(undefined, true), { dispatched: [] }, {}],
  friendRequestIndicator: [() => older.friendRequestIndicator(true), { dispatched: [] }],
  rivelClubList: [
    () => older.rivelClubList(me().id, callbackMock),
    { callbackCalls: [[nonEmptyList]] },
    refused,
  ],
  trendingGifs: [
    () => older.trendingGifs(['gif']),
    { state: { 'socialReducer.trendingGifs': ['gif'] } },
  ],
  RandomGifTags: [
    () => older.RandomGifTags(['six']),
    { state: { 'socialReducer.giphyRandomTags': ['six'] } },
  ],
  storeGifAbuseWords: [
    () => older.storeGifAbuseWords(['oh']),
    { state: { 'socialReducer.storeGifAbuseWords': ['oh'] } },
  ],
  showPerqsSwipe: [() => older.showPerqsSwipe(), { state: { 'userReducer.showPerqsSwipe': true } }],
  showLeaderboarAnimanation: [
    () => older.showLeaderboarAnimanation(true),
    { state: { 'userReducer.show': true } },
  ],
  enableDeepLink: [
    () => older.enableDeepLink('ZV1'),
    {
      state: { 'matchReducer.enable_deep_link': true, 'matchReducer.deepLinkLeagueCode': 'ZV1' },
    },
  ],
  showGroundView: [
    () => older.showGroundView(true),
    { dispatched: [{ type: t.SHOW_PLAYER_GROUND_VIEW, show: true }] },
  ],
  toggleGiphyModal: [
    () => older.toggleGiphyModal(true, {}),
    { state: { 'leaguesReducer.giphyModal.show': true } },
  ],
  instanceAgora: [
    () => older.instanceAgora('engine'),
    { dispatched: [{ type: t.INSTANCE_AGORA, setInstance: 'engine' }] },
  ],
});

test('analytics events contain no data from PAN and bank uploads', () => {
  const events = JSON.stringify(analytics.logEvent.mock.calls);
  // These two checks come first because the search below would also succeed on an empty list of
  // events.
  expect(events).toContain('pan_upload_success');
  expect(events).toContain('bank_upload_success');
  // Fragments catch more than whole values: a birth date written in another format would still
  // contain 1994.
  for (const secret of ['ABCPV', 'VERULKAR', '1994', '123456789012', 'AMBR0', 'Fort']) {
    expect(events).not.toContain(secret);
  }
  // Storage holds text, so the id is looked for in its JSON form, for example "id":7 for user 7.
  expect(storage.values.get('userData')).toContain(`"id":${me().id}`);
});

// friendRequestIndicator dispatches nothing, so its table row cannot show that the flag was
// written. The boolean is stored wrapped in an object with the key value.
test('the flag for unread rival requests is stored on the phone', () => {
  expect(storage.values.get('unReadFriendRequest')).toBe('{"value":true}');
});
