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

/** Dispatched, but kept by no slice. */
interface UnhandledAction {
  type: Exclude<(typeof t)[keyof typeof t], HandledAction['type']>;
  [field: string]: unknown;
}

/** Every action that can be dispatched, each type with its own fields. */
export type Action = HandledAction | UnhandledAction;
