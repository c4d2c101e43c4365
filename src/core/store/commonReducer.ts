/*
 * Holds the state shared by many screens: toast, theme, maintenance, signup bonus, surveys and
 * wallet filters. An action names one change, and the reducer returns a copy of the state with
 * that change, or the same object if it does not know the action. Surveys take two steps: a
 * response stores them by screen name, and a later toggle picks one of them to show. A logout
 * resets a chosen set of fields and lets the others pass through.
 */
import * as t from '../actionTypes';
import type { DepositOffer } from '../records/offers';
import type { FeedbackSurvey, SurveyQuestion } from '../records/survey';
import type { ToastContent } from '../records/toast';
import type { Action } from './actions';

type Surveys = Record<string, FeedbackSurvey>;

/** State that belongs to no single feature. After a logout, only the user's own data is reset. */
export interface CommonState {
  /** The toast is visible. */
  showErrorMessage: boolean;
  /**
   * Replaced as a whole by the next toast, so fields of an older one, such as `xp`, cannot linger.
   */
  errorMessage: ToastContent;

  /** "dark" or "light". The initial object counts as neither. */
  theme: string | { theme: 'light' };
  /** The user's choice: "dark", "light" or "auto". */
  userSelectedTheme?: string;

  /**
   * Both flags change together, and a failed request sets both to false.
   */
  serverMaintenances: boolean;
  breakMaintenance: boolean;

  signUpBonusModalVisible: boolean;
  signUpBonusAmount?: number;
  remainingSignUpBonusAmount?: number;
  totalSignUpBonusAmount?: number;
  firstDepositBonusAdded?: boolean;

  /** Whether the player statistics are open in the squad builder, and whether they are expanded. */
  playerStatsShow: boolean;
  playerStatsBreakup: boolean;

  questions: SurveyQuestion[];
  /** By screen name. */
  feedbackSurvey: Surveys;
  /** The survey that is shown now, if any. */
  isShowFeedback: FeedbackSurvey | false | 0;
  /**
   * Goes back to false whenever a survey is toggled or a survey response arrives, so it refers to
   * the current sheet.
   */
  feedbackResponse: boolean;
  showFeedbackModalize: boolean;

  transactionFilter: string;
  isShowTransactionFilter: boolean;
  /** 1 shakes the card that asks for the Aadhaar verification. */
  shakeAnimation: 0 | 1;
  depositOffers: DepositOffer[];
}

export type CommonAction =
  | { type: typeof t.UPDATE_AADHAAR_SHAKE_ANIMATION; show: 0 | 1 }
  | {
      type: typeof t.UPDATE_SIGNUP_BONUS_STATUS;
      status: boolean;
      amount?: number;
      remaining_amount?: number;
      totalSignUpBonusAmount?: number;
      first_deposit_bonus_added?: boolean;
    }
  | { type: typeof t.PLAYER_STATS_SHOW | typeof t.PLAYER_STATS_BREAKUP; show: boolean }
  | { type: typeof t.SERVER_MAINTENANCE; unableToFetch: true }
  | {
      type: typeof t.SERVER_MAINTENANCE;
      /**
       * Optional, so that a successful response can leave it out. Checking it separates this case
       * from the failure, which has no flags to read.
       */
      unableToFetch?: false;
      serverMaintenances: boolean;
      breakMaintenance: boolean;
    }
  | { type: typeof t.CHANGE_THEME; theme: string; userSelectedTheme?: string }
  | { type: typeof t.GET_SURVEY; questions: SurveyQuestion[] }
  /** Shows the survey of the screen in `payload`, if it has one. */
  | { type: typeof t.TOGGLE_FEEDBACK_MODEL; payload?: string }
  | { type: typeof t.GET_USER_SURVEY; payload: { response: Surveys; screen?: string } | false }
  | { type: typeof t.FEEDBACK_RESPONSE; payload: boolean }
  | { type: typeof t.SET_TRANSACTION_FILTER; payload: string }
  | { type: typeof t.SET_IS_SHOW_TRANSACTION_FILTER; payload: boolean }
  | { type: typeof t.SET_DEPOSIT_OFFERS; payload: DepositOffer[] }
  | { type: typeof t.SET_SHOW_FEEDBACK_MODALIZE; payload: { showFeedbackModalize: boolean } };

/**
 * Also the source of the values that a logout restores, so a changed bonus, offer or filter
 * default here applies there too.
 */
const initialState: CommonState = {
  showErrorMessage: false,
  errorMessage: { title: '', description: '' },
  theme: { theme: 'light' },
  serverMaintenances: false,
  breakMaintenance: false,
  signUpBonusModalVisible: false,
  signUpBonusAmount: 0,
  playerStatsShow: false,
  playerStatsBreakup: false,
  questions: [],
  feedbackSurvey: {},
  isShowFeedback: 0,
  feedbackResponse: false,
  showFeedbackModalize: false,
  transactionFilter: 'All',
  isShowTransactionFilter: false,
  shakeAnimation: 0,
  depositOffers: [],
};

/**
 * The result is undefined without a screen, and also for a screen that has no stored survey.
 * Callers must handle both.
 */
const surveyOf = (surveys: Surveys, screen?: string): FeedbackSurvey | undefined =>
  screen ? surveys[screen] : undefined;

export function commonReducer(state: CommonState = initialState, action: Action): CommonState {
  switch (action.type) {
    case t.TOGGLE_ERROR_MESSAGE:
      // The content is copied, not merged with the previous toast. Hiding ignores the content of
      // the action and clears the stored one.
      return action.showToast
        ? { ...state, showErrorMessage: true, errorMessage: { ...action.errorMessage } }
        : {
            ...state,
            showErrorMessage: false,
            errorMessage: { title: '', description: '', isSuccess: false },
          };
    // Without an explicit choice the theme counts as the choice: "dark" alone sets both fields to
    // "dark", while "dark" with "auto" keeps "auto" for the user.
    case t.CHANGE_THEME:
      return {
        ...state,
        theme: action.theme,
        userSelectedTheme: action.userSelectedTheme ?? action.theme,
      };
    case t.SERVER_MAINTENANCE:
      // After a failure `!action.unableToFetch` is false, which ends the expression before the
      // missing flags are read. Maintenance therefore ends when its file cannot be loaded.
      return {
        ...state,
        serverMaintenances: !action.unableToFetch && action.serverMaintenances,
        breakMaintenance: !action.unableToFetch && action.breakMaintenance,
      };
    // All five fields describe the same bonus, so missing fields reset the old values.
    case t.UPDATE_SIGNUP_BONUS_STATUS:
      return {
        ...state,
        signUpBonusModalVisible: action.status,
        signUpBonusAmount: action.amount,
        remainingSignUpBonusAmount: action.remaining_amount,
        totalSignUpBonusAmount: action.totalSignUpBonusAmount,
        firstDepositBonusAdded: action.first_deposit_bonus_added,
      };
    case t.PLAYER_STATS_SHOW:
      return { ...state, playerStatsShow: action.show };
    case t.PLAYER_STATS_BREAKUP:
      return { ...state, playerStatsBreakup: action.show };

    case t.GET_SURVEY:
      return { ...state, questions: action.questions };
    case t.TOGGLE_FEEDBACK_MODEL: {
      // Looks in the surveys that `GET_USER_SURVEY` has stored, so a toggle before that response
      // finds nothing and closes the sheet. A survey is shown if `feedback_required` is exactly
      // true; otherwise the expression yields false.
      const survey = surveyOf(state.feedbackSurvey, action.payload);
      return {
        ...state,
        isShowFeedback: survey?.feedback_required === true && survey,
        feedbackResponse: false,
      };
    }
    case t.GET_USER_SURVEY: {
      // A failed request has the payload false. The empty response then adds no surveys, and
      // without a screen the sheet closes.
      const { response, screen } = action.payload || { response: {} };
      // New surveys join the stored ones and replace those of the same screen. Unlike the toggle,
      // this shows the survey of the named screen without checking `feedback_required`.
      return {
        ...state,
        feedbackSurvey: { ...state.feedbackSurvey, ...response },
        isShowFeedback: surveyOf(response, screen) ?? false,
        feedbackResponse: false,
      };
    }
    case t.FEEDBACK_RESPONSE:
      return { ...state, feedbackResponse: action.payload };
    case t.SET_SHOW_FEEDBACK_MODALIZE:
      return { ...state, showFeedbackModalize: action.payload.showFeedbackModalize };

    case t.SET_TRANSACTION_FILTER:
      return { ...state, transactionFilter: action.payload };
    case t.SET_IS_SHOW_TRANSACTION_FILTER:
      return { ...state, isShowTransactionFilter: action.payload };
    case t.UPDATE_AADHAAR_SHAKE_ANIMATION:
      return { ...state, shakeAnimation: action.show };
    case t.SET_DEPOSIT_OFFERS:
      return { ...state, depositOffers: action.payload };

    // The wallet's bonus, offers and filter belong to the user who logs out.
    case t.LOGOUT: {
      const { signUpBonusModalVisible, signUpBonusAmount, depositOffers, transactionFilter } =
        initialState;
      // Fields that are not listed stay as they are, among them the toast, the theme and the
      // maintenance flags. A new field with data of one user has to be added here, or the next
      // user will see it.
      return {
        ...state,
        signUpBonusModalVisible,
        signUpBonusAmount,
        remainingSignUpBonusAmount: undefined,
        totalSignUpBonusAmount: undefined,
        firstDepositBonusAdded: undefined,
        depositOffers,
        transactionFilter,
        playerStatsShow: false,
        playerStatsBreakup: false,
      };
    }
    // Returning the same object tells subscribers that compare by reference that nothing has
    // changed.
    default:
      return state;
  }
}
