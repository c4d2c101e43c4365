/*
 * Ties the slices' state types together into one state object and types the `dispatch` function
 * that works on it. A thunk receives that same `dispatch` and `getState`, so it can read the state
 * and dispatch further actions or thunks.
 */
import type { Action } from './actions';
import type { CommonState } from './commonReducer';
import type { KycState } from './kycReducer';
import type { LeaguesState } from './leaguesReducer';
import type { MatchState } from './matchReducer';
import type { SocialState } from './socialReducer';
import type { UserState } from './userReducer';
import type { WithdrawState } from './withdrawReducer';

export type { Action };

export interface RootState {
  userReducer: UserState;
  commonReducer: CommonState;
  matchReducer: MatchState;
  socialReducer: SocialState;
  leaguesReducer: LeaguesState;
  withdrawReducer: WithdrawState;
  kycReducer: KycState;
}

/** A function that `dispatch` runs immediately. `dispatch` returns its result. */
export type Thunk<R = void> = (dispatch: Dispatch, getState: () => RootState) => R;

export interface Dispatch {
  <R>(task: Thunk<R>): R;
  <A extends Action>(action: A): A;
}
