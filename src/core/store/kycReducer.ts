import type * as t from '../actionTypes';
import type { Action } from './actions';

export interface KycState {}

export type KycAction = never;

const initialState: KycState = {};

export function kycReducer(state: KycState = initialState, action: Action): KycState {
  switch (action.type) {
    default:
      return state;
  }
}
