import type * as t from '../actionTypes';
import type { Action } from './actions';

export interface WithdrawState {}

export type WithdrawAction = never;

const initialState: WithdrawState = {};

export function withdrawReducer(state: WithdrawState = initialState, action: Action): WithdrawState {
  switch (action.type) {
    default:
      return state;
  }
}
