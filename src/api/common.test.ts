import { nonEmptyList, setUpSignedInUser, testCreators } from '../../test/creators';
import { storage } from '../../test/platform/storage';
import * as t from '../core/actionTypes';
import { store } from '../core/store';
import * as common from './common';
import { UNABLE_TO_PROCESS } from './toast';

const { sandbox, me } = setUpSignedInUser();
const failure: [string, string] = [...UNABLE_TO_PROCESS];
const preferences = { rivalRequests: true, leagueInvites: false, chat: true };

testCreators<typeof common>(sandbox, {
  showErrorMessage: [
    () => common.showErrorMessage({ title: 'Hello', description: 'there' }),
    {
      failure: ['Hello', 'there'],
      holds: { 'commonReducer.showErrorMessage': true, 'socialReducer.showErrorMessage': true },
    },
  ],
  hideErrorMessage: [
    () => common.hideErrorMessage(),
    { holds: { 'commonReducer.showErrorMessage': false, 'socialReducer.showErrorMessage': false } },
  ],
  updateAadhaarShakeAnimation: [
    () => common.updateAadhaarShakeAnimation(1),
    { holds: { 'commonReducer.shakeAnimation': 1 } },
  ],
  updateSignUpBonusModalStatus: [
    () => common.updateSignUpBonusModalStatus(true, 25),
    { holds: { 'commonReducer.signUpBonusAmount': 25 } },
  ],
  playerStatsBreakup: [
    () => common.playerStatsBreakup(true),
    { holds: { 'commonReducer.playerStatsShow': true, 'commonReducer.playerStatsBreakup': false } },
  ],
  playerStatsShow: [
    () => common.playerStatsShow(true),
    { holds: { 'commonReducer.playerStatsBreakup': true } },
  ],
  changeTheme: [
    () => common.changeTheme('light', preferences),
    {
      holds: { 'commonReducer.theme': 'light', 'commonReducer.userSelectedTheme': 'light' },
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
    { holds: { 'commonReducer.questions': nonEmptyList } },
    {},
  ],
  getFeedbackRequired: [
    () => {
      sandbox.world.settings.survey = 'rating';
      return common.getFeedbackRequired(me().id, 'Leagues');
    },
    () => ({
      holds: {
        'commonReducer.feedbackSurvey.Leagues.user_id': me().id,
        'commonReducer.isShowFeedback.feedback_required': true,
      },
    }),
    { sent: [{ type: t.GET_USER_SURVEY, payload: false }] },
  ],
  toggleFeedbackModel: [
    () => common.toggleFeedbackModel('Wallet'),
    { holds: { 'commonReducer.isShowFeedback': false } },
  ],
  userResponse: [
    () => common.userResponse(me().id, 1, 2, 'Cricket'),
    { holds: { 'commonReducer.feedbackResponse': true } },
    { sent: [{ type: t.FEEDBACK_RESPONSE, payload: true }] },
  ],
  feedbackIgnored: [() => common.feedbackIgnored(me().id, 1), { sent: [] }, {}],
  addEventToInfluencer: [() => common.addEventToInfluencer('12', '34'), { sent: [] }, {}],
  setTransitionFilter: [
    () => common.setTransitionFilter('TDS_deduction'),
    { holds: { 'commonReducer.transactionFilter': 'TDS Deduction' } },
  ],
  setIsShowTransitionFilter: [
    () => common.setIsShowTransitionFilter(true),
    { holds: { 'commonReducer.isShowTransactionFilter': true } },
  ],
  setLocationModalVisibleAction: [
    () => common.setLocationModalVisibleAction(true),
    { sent: [{ type: t.SET_LOCATION_MODAL_VISIBLE, payload: true }] },
  ],
  setDepositOffers: [
    () => common.setDepositOffers([{ deposit_amount: 200 }]),
    { holds: { 'commonReducer.depositOffers.0.deposit_amount': 200 } },
  ],
  setShowFeedbackModalize: [
    () => common.setShowFeedbackModalize(true),
    { holds: { 'commonReducer.showFeedbackModalize': true } },
  ],
});

test('"auto" selects the theme by the hour, and a refused theme changes nothing', async () => {
  const hour = jest.spyOn(Date.prototype, 'getHours').mockReturnValue(19);
  await store.dispatch(common.changeTheme('auto', preferences));
  hour.mockRestore();
  const chosen = { theme: 'dark', userSelectedTheme: 'auto' };
  expect(store.getState().commonReducer).toMatchObject(chosen);
  expect(me().details).toMatchObject({ theme: 'auto', preferences });

  sandbox.interference.add({ path: '/user/auth/update-preferences', status: 500 });
  await store.dispatch(common.changeTheme('light', preferences));
  expect(store.getState().commonReducer).toMatchObject(chosen);
  expect(storage.values.get('theme')).toBe('dark');
});
