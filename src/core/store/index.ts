import { applyMiddleware, legacy_createStore as createStore } from 'redux';
import { thunk } from 'redux-thunk';

import { rootReducer } from './rootReducer';
import type { Dispatch, RootState } from './types';

export type { Action, Dispatch, RootState, Task } from './types';

export interface AppStore {
  dispatch: Dispatch;
  getState(): RootState;
  subscribe(listener: () => void): () => void;
}

/** The app's one store. Tests make their own with the same reducer. */
export const makeStore = (): AppStore =>
  createStore(rootReducer, applyMiddleware(thunk));

export const store = makeStore();
