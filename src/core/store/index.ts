/*
 * Creates the Redux store from the root reducer, with the thunk middleware so that functions can
 * be dispatched as well as plain actions.
 */
import { applyMiddleware, legacy_createStore as createStore, type Store } from 'redux';
import { thunk } from 'redux-thunk';

import { rootReducer } from './rootReducer';
import type { Action, Dispatch, RootState } from './types';

export type { Action, Dispatch, RootState, Thunk } from './types';

export const store: Store<RootState, Action> & { dispatch: Dispatch } = createStore(
  rootReducer,
  applyMiddleware(thunk),
);
