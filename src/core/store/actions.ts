import type * as t from '../actionTypes';
import type { CommonAction } from './commonReducer';
import type { KycAction } from './kycReducer';
import type { LeaguesAction } from './leaguesReducer';
import type { MatchAction } from './matchReducer';
import type { SharedAction } from './sharedActions';
import type { SocialAction } from './socialReducer';
import type { UserAction } from './userReducer';
import type { WithdrawAction } from './withdrawReducer';

/** Sent for whoever listens one day; no slice keeps anything of them. */
type SilentType =
  | typeof t.ACCEPT_OR_REJECT_REQUEST
  | typeof t.ADD_ACQUISITION_SOURCE
  | typeof t.ALL_NOTIFICATION
  | typeof t.AUTOSCALE_CONTEST
  | typeof t.BLOGGER_CONTEST
  | typeof t.CHANGE_UNREAD_MESSAGE_STATUS
  | typeof t.CLAIM_REWARDS
  | typeof t.CLAIM_XP
  | typeof t.CLEAR_REDIRECT_TO_MATCHES
  | typeof t.CLEAR_SQUAD_SAVED_FLAG
  | typeof t.CLEAR_WITHDRAW_SUCCESS
  | typeof t.CLUB_INVITE
  | typeof t.CREATE_CLUB
  | typeof t.CREATE_GROUP_LEAGUE
  | typeof t.CREATE_LEAGUE
  | typeof t.CREATE_SQUAD
  | typeof t.DISABLE_INVALID_JOIN_LEAGUE_CODE
  | typeof t.DISABLE_RESET_PASSWORD_FLAG
  | typeof t.EDIT_CLUB
  | typeof t.EDIT_TEAM_VOTE
  | typeof t.GET_AUTOSCALE_BREAKUPS
  | typeof t.GET_BLOGGER_BANNER
  | typeof t.GET_BLOGGER_BREAKUPS
  | typeof t.GET_BLOGGER_STATS
  | typeof t.GET_BOSS_LEAGUE
  | typeof t.GET_FREE_BLOGGER_CONTEST
  | typeof t.GET_LEAGUES
  | typeof t.GET_LEAGUES_BY_MATCH_ID
  | typeof t.GET_LEAGUES_INFO_FOR_A_MATCH
  | typeof t.GET_MATCH_FEEDS
  | typeof t.GET_MY_JOINED_LEAGUES_BY_MATCH_ID
  | typeof t.GET_PLAYERS_BY_EVENT_AND_MATCH_ID
  | typeof t.GET_SQUADS_BY_GROUP_ID
  | typeof t.GET_SQUADS_BY_LEAGUE_ID
  | typeof t.HIDE_CREATE_LEAGUE_MODAL
  | typeof t.HIDE_GROUP_LEAGUE
  | typeof t.HIDE_MODAL
  | typeof t.INSTANCE_AGORA
  | typeof t.JOIN_BLOGGER_LEAGUE
  | typeof t.JOIN_BOSS_LEAGUE
  | typeof t.JOIN_LEAGUE
  | typeof t.JOIN_LEAGUE_DEEP_LINK
  | typeof t.LEAGUE_PDF
  | typeof t.READ_ACADEMY_GUIDELINES
  | typeof t.REQUEST_TO_JOIN_CLUB
  | typeof t.SEND_LEAGUE_INVITE
  | typeof t.SET_LOCATION_MODAL_VISIBLE
  | typeof t.SHOW_PLAYER_GROUND_VIEW
  | typeof t.SHOW_PLAYER_POINTS_BREAKDOWN
  | typeof t.SHOW_SEND_OTP
  | typeof t.SHOW_VERIFY_OTP
  | typeof t.SWITCH_MATCH
  | typeof t.SWITCH_TEAM
  | typeof t.TEAM_VOTE
  | typeof t.TOGGLE_MESSAGE_MODAL
  | typeof t.UPDATE_SQUAD
  | typeof t.UPI_ID_SAVE
  | typeof t.USER_ACCEPT_OR_REJECT_REQUEST
  | typeof t.V2_ADD_REFERRAL_CODE
  | typeof t.VALIDATE_OTP
  | typeof t.VERIFY_ORDER
  | typeof t.WITHDRAW_SUCCESS;

export interface SilentAction {
  type: SilentType;
  [field: string]: unknown;
}

/** Every action that can be dispatched, each type with its own fields. */
export type Action =
  | SharedAction
  | UserAction
  | CommonAction
  | MatchAction
  | LeaguesAction
  | SocialAction
  | WithdrawAction
  | KycAction
  | SilentAction;
