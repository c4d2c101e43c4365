import type * as t from '../actionTypes';
import type { Action } from './actions';

export interface SocialState {}

export type SocialAction = never;

const initialState: SocialState = {};

export function socialReducer(state: SocialState = initialState, action: Action): SocialState {
  switch (action.type) {
    default:
      return state;
  }
}
