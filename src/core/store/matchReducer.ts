import type * as t from '../actionTypes';
import type { Action } from './actions';

export interface MatchState {}

export type MatchAction = never;

const initialState: MatchState = {};

export function matchReducer(state: MatchState = initialState, action: Action): MatchState {
  switch (action.type) {
    default:
      return state;
  }
}
