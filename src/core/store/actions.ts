/*
 * Joins the action unions of the reducers into one type, and adds a loose shape for the action
 * types that no union lists. The imports are types, so nothing here runs or loads a reducer.
 */
import type * as t from '../actionTypes';
import type { CommonAction } from './commonReducer';
import type { KycAction } from './kycReducer';
import type { LeaguesAction } from './leaguesReducer';
import type { MatchAction } from './matchReducer';
import type { SharedAction } from './sharedActions';
import type { SocialAction } from './socialReducer';
import type { UserAction } from './userReducer';
import type { WithdrawAction } from './withdrawReducer';

type HandledAction =
  | SharedAction
  | UserAction
  | CommonAction
  | MatchAction
  | LeaguesAction
  | SocialAction
  | WithdrawAction
  | KycAction;

/** Actions that no reducer handles. */
interface UnhandledAction {
  /**
   * Without the `Exclude`, a handled action with missing or misspelled fields would still fit this
   * shape, and the compiler would accept it.
   */
  type: Exclude<(typeof t)[keyof typeof t], HandledAction['type']>;
  [field: string]: unknown;
}

export type Action = HandledAction | UnhandledAction;
