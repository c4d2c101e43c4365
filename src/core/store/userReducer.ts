/*
 * Computes the next state of the user's account: profile, balances, transactions, offers,
 * leaderboards and guided tours. Each case copies the state with its changes, or returns it as it
 * is if there is nothing to store. Profile fields are merged through `withUser`, while most other
 * data is replaced as a whole. Loading and failure flags are stored beside the data, so that an
 * empty value can be told from one that has not arrived. Adding a beneficiary also saves the user
 * to storage, which is the one side effect started here.
 */
import { device } from '../../platform/device';
import * as t from '../actionTypes';
import { mergeTransactions } from '../money/mergeTransactions';
import { addAlternativeCodes } from '../money/restrictedStates';
import type { Id } from '../records/id';
import type {
  Activity,
  BonusTree,
  OfferBanner,
  RestrictedStates,
  Season,
  SeriesLeaderboard,
  SeriesRank,
  TopUserList,
  UserData,
  UserReferrals,
  UserStats,
  WebGame,
} from '../records/user';
import type { TdsInfo, Transaction, WalletBalance } from '../records/wallet';
import { storeUser } from '../storage/storeUser';
import type { Action } from './actions';
import { toAccountBalance, toShareAndEarnBalance } from './balances';
import type { FetchAction } from './fetchAction';
import { filterActiveBanners } from './filterActiveBanners';
import { groupByType, keepPreviousStandings, setTopUsers } from './seriesLeaderboards';

/**
 * A logout resets all of these fields together by returning `initialState`, so a new field needs a
 * starting value there.
 */
export interface UserState {
  /**
   * Merged from many responses, so it can hold fields that the latest one did not contain.
   */
  userData: UserData;
  /**
   * Set by the profile, wallet and withdrawal responses, but not by a login. Only a logout sets it
   * back to false.
   */
  userProfileLoaded: boolean;
  userStats: UserStats;
  userReferrals: UserReferrals;
  userReferralsLoaded: boolean;
  activities: Activity[];
  seasonMissions: Season[];
  /** The referral code from the link that has opened the app. */
  referral: string | null;
  /** False if the server has not sent an OTP. A failed resend does not change it. */
  isOtpSent: boolean;

  walletBalance: WalletBalance;
  /** The first request for the wallet has finished, even if it failed. */
  walletInfoLoaded: boolean;
  /**
   * Copied from the payload, so a successful response can also set it to false.
   */
  isPerqsLoaded: boolean;
  /** The whole response. The amounts are in its field `tdsInfo`. */
  tdsInfo: { tdsInfo?: TdsInfo };
  bonusTree: BonusTree;
  transactionList: Transaction[];
  /** The last page that was loaded. If it is not empty, there may be another one. */
  currentTransactionList: Transaction[];
  /**
   * True from the start, before any request is made. An appended page, a failed page and a refresh
   * end it, but a merged reload of the newest rows leaves it alone.
   */
  isFetchingTransactions: boolean;
  /** The last reload has failed, so an empty list does not mean "no transactions". */
  haveTransactionsFailed: boolean;

  /** The states whose residents may not play for money. Empty until loaded. */
  restrictedStates: RestrictedStates;
  /**
   * Tells a list that is empty by intention of the hosted file from one that has not been loaded.
   */
  restrictedStatesLoaded: boolean;
  images: OfferBanner[];
  /** The first request for offers and games has finished, even if it failed. */
  offersLoaded: boolean;
  /**
   * Describes the latest request only. Any later response clears it, even one without images.
   */
  haveOffersFailed: boolean;
  games: WebGame[];
  zvtEnabled: boolean;

  /**
   * An empty string until a rank arrives. A response without a rank keeps the previous one.
   */
  myseriesRank: SeriesRank | '';
  leaderBoard: SeriesLeaderboard[];
  /** `leaderBoard`, grouped by `type`. */
  leaderboardData: Record<string, SeriesLeaderboard[]>;
  /** The leaderboard whose standings were loaded last. */
  ref_id: Id;
  /** The leaderboard's animation is playing. */
  show: boolean;

  showPerqsSwipe: boolean;
  coachMarkStatus: boolean;
  coachMarkSteps: number;
  tooltipCoachMarkStatus: boolean;
  tooltipCoachMarkSteps: number;
}

/**
 * The actions that carry data for this reducer. Checking `unableToFetch` narrows a fetch action to
 * the variant that has the data, so the check has to come before the data is read. `LOGOUT` is
 * handled below but is not part of this union.
 */
export type UserAction =
  | {
      type:
        | typeof t.LOGIN
        | typeof t.TRUECALLER_LOGIN
        | typeof t.UPDATE_PROFILE
        | typeof t.CREATE_PROFILE
        | typeof t.VERIFY_MOBILE
        | typeof t.VERIFY_STATE;
      userData: UserData;
    }
  | { type: typeof t.PAN_UPLOAD_COMPLETED; userData?: UserData }
  | { type: typeof t.ADD_BENEFICIARY }
  | FetchAction<typeof t.GET_PROFILE, { userData: UserData }>
  | FetchAction<
      typeof t.GET_USER_PROFILE_INFORMATION,
      {
        profile: UserData;
        wallet: WalletBalance;
        stats: UserStats;
        referralsStatus: UserReferrals;
      }
    >
  | FetchAction<typeof t.GET_USER_STATS, { userStats: UserStats }>
  | FetchAction<typeof t.GET_REFERRALS_STATUS, { userReferrals: UserReferrals }>
  | FetchAction<typeof t.GET_WALLET, { walletBalance: WalletBalance }>
  | FetchAction<typeof t.GET_WALLET_INFO, { walletBalance: WalletBalance; userData: UserData }>
  | { type: typeof t.GET_WITHDRAW_INFO; walletBalance: WalletBalance; userData: UserData }
  | {
      /**
       * The failure flag sits inside `payload` here, not on the action itself as in the other
       * requests.
       */
      type: typeof t.GET_PERQS;
      payload:
        | { walletBalance: WalletBalance; isPerqsLoaded: boolean; unableToFetch?: false }
        | { unableToFetch: true; isPerqsLoaded: false };
    }
  | FetchAction<typeof t.GET_TDS_INFO, { tdsInfo: { tdsInfo?: TdsInfo } }>
  | FetchAction<
      typeof t.TRANSACTION_PAGINATION,
      { offset?: number; transactionList: Transaction[] }
    >
  | FetchAction<typeof t.REFRESH_TRANSACTION_LIST, { transactionList: Transaction[] }>
  | { type: typeof t.RESET_TRANSACTION_REDUCER }
  | { type: typeof t.SET_IS_FETCHING_TRANSACTION; payload: boolean }
  | { type: typeof t.GET_RESTRICTED_STATES; response?: Partial<RestrictedStates> }
  | FetchAction<
      typeof t.GET_OFFERS,
      /** `now` is the server's time in ms. */
      { images?: OfferBanner[]; now: number; games?: WebGame[]; zvtenabled?: boolean }
    >
  | { type: typeof t.GET_MY_SERIES_RANK; weeklyRank?: SeriesRank }
  | { type: typeof t.LEADERBOARD_LIST; leaderBoardList: SeriesLeaderboard[] }
  | { type: typeof t.LEADERBOARD_TOP_USER_LIST; topUserList?: TopUserList; ref_id: Id }
  | { type: typeof t.HIDE_ANIMANATION; show: boolean }
  | { type: typeof t.RECENT_ACTIVITIES; activity: Activity[] }
  | { type: typeof t.BONUS_TREE; bonusTree?: BonusTree }
  | { type: typeof t.SEASON_MISSIONS; season: Season[] }
  | { type: typeof t.REFERRAL; referral: string }
  | { type: typeof t.OTP_SENT; isOtpSent: boolean }
  | { type: typeof t.SHOW_SWIPE_SHARE }
  | { type: typeof t.COACHMARKS_STATUS }
  | { type: typeof t.COACHMARKS_STEPS; coachMarkStep: number }
  | { type: typeof t.TOOLTIP_COACHMARKS_STATUS; tooltipCoachMarkStatus?: boolean }
  | { type: typeof t.TOOLTIP_COACHMARKS_STEPS; tooltipCoachMarkStep: number };

/** The balance until the wallet is loaded. */
export const emptyBalance: WalletBalance = {
  bonus_amount: 0,
  total_amount: 0,
  withdrawal_amount: 0,
  unutilized_amount: 0,
};

/**
 * The last page starts with one blank row because an empty page would mean that the history has
 * ended. This object is returned by every logout, so no case may write into it.
 */
const initialState: UserState = {
  userData: { dob: '', state: '', minWithdraw: 100, aadhar_status: null },
  userProfileLoaded: false,
  userStats: {},
  userReferrals: {},
  userReferralsLoaded: false,
  activities: [],
  seasonMissions: [],
  referral: null,
  isOtpSent: true,

  walletBalance: emptyBalance,
  walletInfoLoaded: false,
  isPerqsLoaded: false,
  tdsInfo: {},
  bonusTree: {},
  transactionList: [],
  currentTransactionList: [{}],
  isFetchingTransactions: true,
  haveTransactionsFailed: false,

  restrictedStates: { image: 0, restricted_states: [] },
  restrictedStatesLoaded: false,
  images: [],
  offersLoaded: false,
  haveOffersFailed: false,
  games: [],
  zvtEnabled: false,

  myseriesRank: '',
  leaderBoard: [],
  leaderboardData: {},
  ref_id: '',
  show: false,

  showPerqsSwipe: false,
  coachMarkStatus: false,
  coachMarkSteps: 0,
  tooltipCoachMarkStatus: false,
  tooltipCoachMarkSteps: 0,
};

/** Overwrites all fields that the response contains, even with empty values. */
const withUser = (state: UserState, userData?: UserData): UserState => ({
  ...state,
  userData: { ...state.userData, ...userData },
});

/**
 * Returning the same `state` object means that nothing has changed. Cases with new data must
 * therefore build a new object and never edit the old one.
 */
export function userReducer(state: UserState = initialState, action: Action): UserState {
  switch (action.type) {
    case t.LOGIN:
    case t.TRUECALLER_LOGIN:
    case t.UPDATE_PROFILE:
      return withUser(state, action.userData);
    case t.VERIFY_MOBILE:
    case t.VERIFY_STATE: {
      // Both fields are written even if the response lacks them, so a missing `team_name` replaces
      // the old name with `undefined`. Other fields of the response, such as `email`, are not
      // taken over.
      const { team_name, profile_created } = action.userData;
      return withUser(state, { phone_verified: true, team_name, profile_created });
    }
    case t.CREATE_PROFILE:
      // Unlike a later profile update, the end of the sign-up also puts both tours at step 1.
      return {
        ...withUser(state, action.userData),
        coachMarkStatus: false,
        coachMarkSteps: 1,
        tooltipCoachMarkStatus: true,
        tooltipCoachMarkSteps: 1,
      };
    case t.PAN_UPLOAD_COMPLETED:
      // The upload can complete without user data. Then the state keeps its reference.
      return action.userData ? withUser(state, action.userData) : state;
    case t.ADD_BENEFICIARY: {
      // The new account has no result yet, so the status and description of an earlier one must
      // not remain.
      const next = withUser(state, {
        beneficiary_added: true,
        beneficiary_status: '',
        beneficiary_description: '',
      });
      // Saves the merged profile, not just the three new fields. The promise is not awaited,
      // because a reducer has to return its state synchronously.
      void storeUser(next.userData);
      return next;
    }
    case t.GET_PROFILE:
      // A failed request keeps the profile that is already there and does not touch the loading
      // flag.
      if (action.unableToFetch) return state;
      return { ...withUser(state, action.userData), userProfileLoaded: true };
    case t.GET_USER_PROFILE_INFORMATION: {
      if (action.unableToFetch) return state;
      // The rewards are copied before they are reversed, since `reverse()` would change the
      // action's own array. For example, first, last becomes last, first. Stats without rewards
      // are stored as they are.
      const { rewards } = action.stats;
      return {
        ...withUser(state, action.profile),
        walletBalance: toAccountBalance(action.wallet),
        userStats: rewards ? { ...action.stats, rewards: [...rewards].reverse() } : action.stats,
        userReferrals: action.referralsStatus,
      };
    }
    case t.GET_USER_STATS:
      return action.unableToFetch ? state : { ...state, userStats: action.userStats };
    case t.GET_REFERRALS_STATUS:
      if (action.unableToFetch) return state;
      return { ...state, userReferrals: action.userReferrals, userReferralsLoaded: true };
    case t.RECENT_ACTIVITIES:
      return { ...state, activities: action.activity };
    case t.SEASON_MISSIONS:
      return { ...state, seasonMissions: action.season };
    case t.REFERRAL:
      return { ...state, referral: action.referral };
    case t.OTP_SENT:
      return { ...state, isOtpSent: action.isOtpSent };

    case t.GET_WALLET:
      if (action.unableToFetch) return state;
      // Stored exactly as received. Fields that this response lacks, such as `perq`, disappear
      // instead of keeping an old value.
      return { ...state, walletBalance: action.walletBalance, walletInfoLoaded: true };
    case t.GET_WALLET_INFO:
      // A failure also finishes the first request, so the flag is set while the previous balance
      // stays.
      if (action.unableToFetch) return { ...state, walletInfoLoaded: true };
      return {
        ...withUser(state, action.userData),
        userProfileLoaded: true,
        walletBalance: toAccountBalance(action.walletBalance),
        walletInfoLoaded: true,
      };
    case t.GET_WITHDRAW_INFO:
      // This action has no failed variant, so its data is used without a check. Amounts that are
      // missing from the wallet become 0 in the conversion.
      return {
        ...withUser(state, action.userData),
        userProfileLoaded: true,
        walletBalance: toAccountBalance(action.walletBalance),
      };
    case t.GET_PERQS: {
      const { payload } = action;
      if (payload.unableToFetch) return state;
      return {
        ...state,
        walletBalance: toShareAndEarnBalance(payload.walletBalance),
        isPerqsLoaded: payload.isPerqsLoaded,
      };
    }
    case t.GET_TDS_INFO:
      if (action.unableToFetch) return state;
      // Merges the top level only. A new inner `tdsInfo` replaces the old one completely.
      return { ...state, tdsInfo: { ...state.tdsInfo, ...action.tdsInfo } };
    case t.BONUS_TREE:
      return action.bonusTree ? { ...state, bonusTree: action.bonusTree } : state;

    case t.TRANSACTION_PAGINATION: {
      // After a failed request, the page can be requested again. Only an empty page is the last
      // one.
      if (action.unableToFetch) return { ...state, isFetchingTransactions: false };
      const { transactionList: page, offset } = action;
      const current = state.transactionList;
      // With the page new, a and the list a, b, b, c, the result is new, a, b, c. The page stands
      // in front to fix the order, and again at the end so that its values win over the older
      // rows. An empty list takes the path below instead, because its first page also has to set
      // the last page and end the loading.
      if (offset === 0 && current.length > 0) {
        // New transactions go to the top. The others keep their place, but get their latest state.
        return { ...state, transactionList: mergeTransactions([...page, ...current, ...page]) };
      }
      // Duplicates stay: a, b followed by b, c gives a, b, b, c. The page is also stored on its
      // own, since its length shows whether to ask for another one.
      return {
        ...state,
        transactionList: [...current, ...page],
        currentTransactionList: page,
        isFetchingTransactions: false,
      };
    }
    case t.REFRESH_TRANSACTION_LIST: {
      // A failed refresh counts as an empty page, so the old rows are removed along with the last
      // page.
      const page = action.unableToFetch ? [] : action.transactionList;
      return {
        ...state,
        transactionList: page,
        currentTransactionList: page,
        isFetchingTransactions: false,
        haveTransactionsFailed: !!action.unableToFetch,
      };
    }
    case t.RESET_TRANSACTION_REDUCER:
      // Only the rows are removed. The next page is then appended even if its offset is 0, because
      // there is nothing to merge it with.
      return { ...state, transactionList: [] };
    case t.SET_IS_FETCHING_TRANSACTION:
      return { ...state, isFetchingTransactions: action.payload };

    case t.GET_RESTRICTED_STATES: {
      if (!action.response) return state;
      // A file without a list gives an empty list and still counts as loaded. Alternative codes
      // are added before storing, so GA, TL becomes GA, TG, TL.
      const { image, restricted_states: listed = [] } = action.response;
      return {
        ...state,
        restrictedStates: { image: image || 0, restricted_states: addAlternativeCodes(listed) },
        restrictedStatesLoaded: true,
      };
    }
    case t.GET_OFFERS:
      // Without `images`, the games and `zvtenabled` of the response are ignored as well, and the
      // earlier offers stay. An empty array is truthy and passes this check, so it does clear the
      // banners.
      if (action.unableToFetch || !action.images) {
        return { ...state, offersLoaded: true, haveOffersFailed: !!action.unableToFetch };
      }
      // Banners are filtered once, on arrival, by the server's time and not the device's clock.
      // One that expires later stays in the state until the next list of images or a logout.
      return {
        ...state,
        offersLoaded: true,
        haveOffersFailed: false,
        images: filterActiveBanners(action.images, action.now, device.os),
        games: action.games ?? [],
        zvtEnabled: action.zvtenabled ?? false,
      };

    case t.GET_MY_SERIES_RANK:
      return action.weeklyRank ? { ...state, myseriesRank: action.weeklyRank } : state;
    case t.LEADERBOARD_LIST:
      // Standings arrive in a separate action that writes them into this same list, so the
      // previous boards are passed along with the new ones. The grouping is not rebuilt here.
      return {
        ...state,
        leaderBoard: keepPreviousStandings(action.leaderBoardList, state.leaderBoard),
      };
    case t.LEADERBOARD_TOP_USER_LIST: {
      // The standings have to be set before the grouping, which is built from the updated list.
      // Otherwise `leaderboardData` would lag one response behind `leaderBoard`.
      const leaderBoard = setTopUsers(state.leaderBoard, action.ref_id, action.topUserList);
      const leaderboardData = groupByType(leaderBoard);
      return { ...state, ref_id: action.ref_id, leaderBoard, leaderboardData };
    }
    case t.HIDE_ANIMANATION:
      return { ...state, show: action.show };

    case t.SHOW_SWIPE_SHARE:
      // Nothing but a logout sets this back to false.
      return { ...state, showPerqsSwipe: true };
    case t.COACHMARKS_STATUS:
      return { ...state, coachMarkStatus: false };
    case t.COACHMARKS_STEPS:
      return { ...state, coachMarkSteps: action.coachMarkStep };
    case t.TOOLTIP_COACHMARKS_STATUS:
      // An action without a value switches the status off.
      return { ...state, tooltipCoachMarkStatus: action.tooltipCoachMarkStatus ?? false };
    case t.TOOLTIP_COACHMARKS_STEPS:
      return { ...state, tooltipCoachMarkSteps: action.tooltipCoachMarkStep };

    case t.LOGOUT:
      return initialState;
    default:
      // Actions for the other slices end up here too and must leave this one untouched.
      return state;
  }
}
