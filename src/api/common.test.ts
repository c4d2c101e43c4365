/*
 * Checks the action creators of `./common` against a sandbox server and the app's store. The table
 * gives, for each creator, a call and what it should leave in the store, show as a toast or
 * dispatch. Creators that send a request have a further entry for the case that the request fails.
 * A separate test follows the theme through store, server and storage over two calls.
 */
import { nonEmptyList, setUpSignedInUser, testActionCreators } from '../../test/actionCreators';
import { storage } from '../../test/platform/storage';
import * as t from '../core/actionTypes';
import { store } from '../core/store';
import * as common from './common';
import { UNABLE_TO_PROCESS } from './toast';

const { sandbox, me } = setUpSignedInUser();
/**
 * The title and text that `changeTheme` and `contactUs` show on failure, taken from the constant
 * so that new wording needs no change here.
 */
const failure: [string, string] = [...UNABLE_TO_PROCESS];
const preferences = { rivalRequests: true, leagueInvites: false, chat: true };

// Keys are the names of the exports. The two `playerStats` rows look crossed because
// `playerStatsBreakup` dispatches the action for showing, and `playerStatsShow` the one for the
// breakup.
testActionCreators<typeof common>(sandbox, {
  showErrorMessage: [
    () => common.showErrorMessage({ title: 'Hello', description: 'there' }),
    {
      failure: ['Hello', 'there'],
      state: { 'commonReducer.showErrorMessage': true, 'socialReducer.showErrorMessage': true },
    },
  ],
  hideErrorMessage: [
    () => common.hideErrorMessage(),
    { state: { 'commonReducer.showErrorMessage': false, 'socialReducer.showErrorMessage': false } },
  ],
  updateAadhaarShakeAnimation: [
    () => common.updateAadhaarShakeAnimation(1),
    { state: { 'commonReducer.shakeAnimation': 1 } },
  ],
  updateSignUpBonusModalStatus: [
    () => common.updateSignUpBonusModalStatus(true, 25),
    { state: { 'commonReducer.signUpBonusAmount': 25 } },
  ],
  playerStatsBreakup: [
    () => common.playerStatsBreakup(true),
    { state: { 'commonReducer.playerStatsShow': true, 'commonReducer.playerStatsBreakup': false } },
  ],
  playerStatsShow: [
    () => common.playerStatsShow(true),
    { state: { 'commonReducer.playerStatsBreakup': true } },
  ],
  changeTheme: [
    () => common.changeTheme('light', preferences),
    {
      state: { 'commonReducer.theme': 'light', 'commonReducer.userSelectedTheme': 'light' },
    },
    { failure },
  ],
  contactUs: [
    () => common.contactUs({ email: 'asha@zorvani.example', reason: 'Wallet', message: 'Hi' }),
    { success: ['Thanks for contacting us', 'Your request has been submitted successfully'] },
    { failure },
  ],
  getSurvey: [
    () => common.getSurvey(1),
    { state: { 'commonReducer.questions': nonEmptyList } },
    {},
  ],
  getFeedbackRequired: [
    () => {
      // Set within the call, so that it applies before the request goes out. The expectation below
      // is a function as well, so `me()` is read when it runs and not while the table is built.
      sandbox.world.settings.survey = 'rating';
      return common.getFeedbackRequired(me().id, 'Leagues');
    },
    () => ({
      state: {
        'commonReducer.feedbackSurvey.Leagues.user_id': me().id,
        'commonReducer.isShowFeedback.feedback_required': true,
      },
    }),
    { dispatched: [{ type: t.GET_USER_SURVEY, payload: false }] },
  ],
  toggleFeedbackModel: [
    () => common.toggleFeedbackModel('Wallet'),
    { state: { 'commonReducer.isShowFeedback': false } },
  ],
  userResponse: [
    () => common.userResponse(me().id, 1, 2, 'Cricket'),
    { state: { 'commonReducer.feedbackResponse': true } },
    { dispatched: [{ type: t.FEEDBACK_RESPONSE, payload: true }] },
  ],
  feedbackIgnored: [() => common.feedbackIgnored(me().id, 1), { dispatched: [] }, {}],
  addEventToInfluencer: [() => common.addEventToInfluencer('12', '34'), { dispatched: [] }, {}],
  setTransitionFilter: [
    () => common.setTransitionFilter('TDS_deduction'),
    { state: { 'commonReducer.transactionFilter': 'TDS Deduction' } },
  ],
  setIsShowTransitionFilter: [
    () => common.setIsShowTransitionFilter(true),
    { state: { 'commonReducer.isShowTransactionFilter': true } },
  ],
  setLocationModalVisibleAction: [
    () => common.setLocationModalVisibleAction(true),
    { dispatched: [{ type: t.SET_LOCATION_MODAL_VISIBLE, payload: true }] },
  ],
  setDepositOffers: [
    () => common.setDepositOffers([{ deposit_amount: 200 }]),
    { state: { 'commonReducer.depositOffers.0.deposit_amount': 200 } },
  ],
  setShowFeedbackModalize: [
    () => common.setShowFeedbackModalize(true),
    { state: { 'commonReducer.showFeedbackModalize': true } },
  ],
});

test('"auto" selects the theme by the hour, and a refused theme changes nothing', async () => {
  // Fixes the hour at 19, so the expected dark theme does not depend on when the test runs. The
  // spy is removed right after the call.
  const hour = jest.spyOn(Date.prototype, 'getHours').mockReturnValue(19);
  await store.dispatch(common.changeTheme('auto', preferences));
  hour.mockRestore();
  // The store keeps both the theme in effect and the choice that led to it. The user's record on
  // the server is expected to hold the choice, `auto`.
  const chosen = { theme: 'dark', userSelectedTheme: 'auto' };
  expect(store.getState().commonReducer).toMatchObject(chosen);
  expect(me().details).toMatchObject({ theme: 'auto', preferences });

  // From here the server answers the update with 500. The store must still hold the values of the
  // first call, since `changeTheme` returns before its dispatch.
  sandbox.interference.add({ path: '/user/auth/update-preferences', status: 500 });
  await store.dispatch(common.changeTheme('light', preferences));
  expect(store.getState().commonReducer).toMatchObject(chosen);
  // Storage holds `dark`, the resolved theme of the first call, and neither `auto` nor the refused
  // `light`.
  expect(storage.values.get('theme')).toBe('dark');
});
