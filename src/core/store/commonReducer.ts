import type * as t from '../actionTypes';
import type { Action } from './actions';

export interface CommonState {}

export type CommonAction = never;

const initialState: CommonState = {};

export function commonReducer(state: CommonState = initialState, action: Action): CommonState {
  switch (action.type) {
    default:
      return state;
  }
}
