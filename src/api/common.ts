/*
 * Creates the actions and thunks for app-wide matters: toasts, theme, sheets, filters, the contact
 * form and feedback surveys. Some creators return a plain action, others a thunk built with
 * `dispatchAll` or, where a request is sent, with `thunk`. The theme is the one value that also
 * goes to storage. In the survey functions, a response that is neither ok nor failed changes
 * nothing in the store.
 */
import * as t from '../core/actionTypes';
import {
  ADD_INFLUENCER_EVENT,
  CHANGE_THEME,
  CONTACT_US,
  GET_USER_SURVEY,
  POST_USER_RESPONSE,
  PUT_SURVEY_IGNORED,
  SURVEY,
} from '../core/endpoints';
import { getThemeForAuto } from '../core/getThemeForAuto';
import type { Id } from '../core/records/id';
import type { DepositOffer } from '../core/records/offers';
import type { FeedbackSurvey, SurveyQuestion } from '../core/records/survey';
import type { ToastContent } from '../core/records/toast';
import { storeData } from '../core/storage/storage';
import type { Action, Thunk } from '../core/store';
import { dispatchAll } from './dispatchAll';
import {
  appendEncoded,
  get,
  getList,
  post,
  put,
  requestConfigs,
  thunk,
  withQuery,
} from './http/request';
import { failureToast, hideToast, successToast, UNABLE_TO_PROCESS } from './toast';

export const showErrorMessage = (errorMessage: ToastContent): Thunk =>
  dispatchAll({ type: t.TOGGLE_ERROR_MESSAGE, showToast: true, errorMessage });

export const hideErrorMessage = (): Thunk => dispatchAll(hideToast);

/** 1 starts the shake of the Aadhaar warning card, 0 resets it. */
export const updateAadhaarShakeAnimation = (show: 0 | 1): Thunk =>
  dispatchAll({ type: t.UPDATE_AADHAAR_SHAKE_ANIMATION, show });

export const updateSignUpBonusModalStatus = (status: boolean, amount?: number): Thunk =>
  dispatchAll({ type: t.UPDATE_SIGNUP_BONUS_STATUS, status, amount });

// These two names are swapped in the Redux store. The screens rely on it.
/** Opens or closes the sheet with the player's statistics. */
export const playerStatsBreakup = (show: boolean): Thunk =>
  dispatchAll({ type: t.PLAYER_STATS_SHOW, show });

/** Expands or collapses that sheet. */
export const playerStatsShow = (show: boolean): Thunk =>
  dispatchAll({ type: t.PLAYER_STATS_BREAKUP, show });

export const toggleFeedbackModel = (screen?: string): Action => ({
  type: t.TOGGLE_FEEDBACK_MODEL,
  payload: screen,
});

/**
 * Translates a single value: `TDS_deduction` becomes `TDS Deduction`, while any other filter
 * passes unchanged.
 */
export const setTransitionFilter = (filter: string): Action => ({
  type: t.SET_TRANSACTION_FILTER,
  payload: filter === 'TDS_deduction' ? 'TDS Deduction' : filter,
});

export const setIsShowTransitionFilter = (show: boolean): Action => ({
  type: t.SET_IS_SHOW_TRANSACTION_FILTER,
  payload: show,
});

export const setLocationModalVisibleAction = (visible: boolean): Action => ({
  type: t.SET_LOCATION_MODAL_VISIBLE,
  payload: visible,
});

export const setDepositOffers = (offers: DepositOffer[]): Action => ({
  type: t.SET_DEPOSIT_OFFERS,
  payload: offers,
});

/**
 * Wraps the flag in an object, unlike the setters above, which send the bare value, so the reducer
 * has to unpack it.
 */
export const setShowFeedbackModalize = (showFeedbackModalize: boolean): Action => ({
  type: t.SET_SHOW_FEEDBACK_MODALIZE,
  payload: { showFeedbackModalize },
});

export interface Preferences {
  rivalRequests?: boolean;
  leagueInvites?: boolean;
  chat?: boolean;
}

/**
 * Saves the choice on the server first, so that a refusal leaves store and storage as they were.
 * In that case it shows a toast and resolves to false.
 */
export const changeTheme = (
  userSelectedTheme: 'dark' | 'light' | 'auto',
  preferences: Preferences,
): Thunk<Promise<boolean>> =>
  thunk(async (dispatch) => {
    // The server receives the choice itself, including `auto`, not the theme that follows from it.
    const body = { theme: userSelectedTheme, preferences };
    const response = await post(CHANGE_THEME, body, { config: requestConfigs.contentTypeOnly });
    if (!response.ok) {
      dispatch(failureToast(...UNABLE_TO_PROCESS, response.data));
      return false;
    }
    // Turns `auto` into a real theme on the device. At hour 19, for example, `auto` gives `dark`,
    // and the store gets both values.
    const theme = userSelectedTheme === 'auto' ? getThemeForAuto() : userSelectedTheme;
    dispatch({ type: t.CHANGE_THEME, theme, userSelectedTheme });
    // Stores the resolved theme without waiting, so the write does not delay the result.
    void storeData('theme', theme);
    return true;
  });

export const contactUs = (form: {
  email: string;
  reason: string;
  message: string;
}): Thunk<Promise<boolean>> =>
  thunk(async (dispatch) => {
    const response = await post(CONTACT_US, form);
    if (!response.ok) {
      dispatch(failureToast(...UNABLE_TO_PROCESS, response.data));
      return false;
    }
    dispatch(
      successToast(
        'Thanks for contacting us',
        'Your request has been submitted successfully',
        response.data,
      ),
    );
    return true;
  });

export const getSurvey = (surveyId: Id): Thunk<Promise<void>> =>
  thunk(async (dispatch) => {
    const response = await getList<SurveyQuestion>(appendEncoded(SURVEY, surveyId), {
      config: requestConfigs.contentTypeOnly,
    });
    // Without an ok response nothing is dispatched, so questions loaded earlier stay in the store.
    if (response.ok) dispatch({ type: t.GET_SURVEY, questions: response.data });
  });

/** Loads whether this screen has a survey for the user, and opens it if so. */
export const getFeedbackRequired = (userId: Id, screen: string): Thunk<Promise<void>> =>
  thunk(async (dispatch) => {
    const result = await get<FeedbackSurvey>(
      withQuery(GET_USER_SURVEY, { user_id: userId, screen }),
      { config: requestConfigs.uncredentialed },
    );
    if (result.ok) {
      // Files the survey under the screen's name, so for `Leagues` the key is `Leagues`. `user_id`
      // and `screen` come after the spread and therefore win over fields of the same name from the
      // server.
      const response = { [screen]: { ...result.data, user_id: userId, screen } };
      dispatch({ type: t.GET_USER_SURVEY, payload: { response, screen } });
    }
    // The payload is `false` here instead of an object, so the reducer must handle both.
    if (result.failed) dispatch({ type: t.GET_USER_SURVEY, payload: false });
  });

/** The survey counts as answered even if the request fails, so that the user is not asked twice. */
export const userResponse = (
  userId: Id,
  surveyId: Id,
  /** Undefined for the last page, which has no question. */
  questionId: Id | undefined,
  option: unknown,
  textAnswer?: string | null,
): Thunk<Promise<void>> =>
  thunk(async (dispatch) => {
    const body = {
      survey_id: surveyId,
      question_id: questionId,
      user_id: userId,
      option,
      text_answer: textAnswer,
    };
    const response = await post(POST_USER_RESPONSE, body, {
      config: requestConfigs.contentTypeOnly,
    });
    // Not the same as dispatching without a condition: a response that is neither ok nor failed
    // does not mark the survey as answered.
    if (response.ok || response.failed) dispatch({ type: t.FEEDBACK_RESPONSE, payload: true });
  });

export const feedbackIgnored = (userId: Id, surveyId: Id): Thunk<Promise<void>> =>
  thunk(async () => {
    const body = { user_id: userId, survey_id: surveyId };
    // The response is ignored, so neither the store nor a toast shows whether the server recorded
    // it.
    await put(PUT_SURVEY_IGNORED, body, { config: requestConfigs.uncredentialed });
  });

export const addEventToInfluencer = (referralId: Id, postId: Id): Thunk<Promise<void>> =>
  thunk(async () => {
    // Takes only the headers from the shared config, so any other settings in it do not apply
    // here. The response is ignored as well.
    await post(
      ADD_INFLUENCER_EVENT,
      { influence_score_card_id: 2, referral_id: referralId, post_id: postId },
      { config: { headers: requestConfigs.contentTypeOnly.headers } },
    );
  });
