import { combineReducers, type Reducer } from 'redux';

import type { Action } from './actions';
import { commonReducer } from './commonReducer';
import { kycReducer } from './kycReducer';
import { leaguesReducer } from './leaguesReducer';
import { matchReducer } from './matchReducer';
import { socialReducer } from './socialReducer';
import type { RootState } from './types';
import { userReducer } from './userReducer';
import { withdrawReducer } from './withdrawReducer';

const slices: { [Slice in keyof RootState]: Reducer<RootState[Slice], Action> } = {
  userReducer,
  commonReducer,
  matchReducer,
  socialReducer,
  leaguesReducer,
  withdrawReducer,
  kycReducer,
};

// Redux's types expect reducers that accept any action. Ours accept only `Action`.
export const rootReducer = combineReducers(slices) as unknown as Reducer<RootState, Action>;
