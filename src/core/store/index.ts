import { applyMiddleware, legacy_createStore as createStore, type Store } from 'redux';
import { thunk } from 'redux-thunk';

import { rootReducer } from './rootReducer';
import type { Action, Dispatch, RootState } from './types';

export type { Action, Dispatch, RootState, Task } from './types';

export type AppStore = Store<RootState, Action> & { dispatch: Dispatch };

/** The app's one store. Tests make their own with the same reducer. */
export const makeStore = (): AppStore => createStore(rootReducer, applyMiddleware(thunk));

export const store = makeStore();
