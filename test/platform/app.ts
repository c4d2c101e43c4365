import type { App, AppState } from '../../src/platform/app/types';
import { createEmitter } from '../../src/platform/emitter';
import { mockFunctions } from './mockFunctions';

const changes = createEmitter<AppState>();
let current: AppState = 'active';

/** `enter` changes the state of the app. */
export const app = {
  ...mockFunctions<App>({
    exit: () => {},
    openSettings: async () => {},
    getState: () => current,
    onStateChange: changes.subscribe,
  }),
  enter(state: AppState): void {
    current = state;
    changes.emit(state);
  },
};
