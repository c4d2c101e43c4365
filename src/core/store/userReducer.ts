import type * as t from '../actionTypes';
import type { Action } from './actions';

export interface UserState {}

export type UserAction = never;

const initialState: UserState = {};

export function userReducer(state: UserState = initialState, action: Action): UserState {
  switch (action.type) {
    default:
      return state;
  }
}
