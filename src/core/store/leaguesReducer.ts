import type * as t from '../actionTypes';
import type { Action } from './actions';

export interface LeaguesState {}

export type LeaguesAction = never;

const initialState: LeaguesState = {};

export function leaguesReducer(state: LeaguesState = initialState, action: Action): LeaguesState {
  switch (action.type) {
    default:
      return state;
  }
}
