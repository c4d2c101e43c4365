import type { App, AppState } from '../../src/platform/app/types';
import { emitter } from '../../src/platform/emitter';
import { recorded } from './recorded';

const changes = emitter<AppState>();
let current: AppState = 'active';

/** `enter` puts the app into the state. */
export const app = {
  ...recorded<App>({
    exit: () => {},
    openSettings: async () => {},
    state: () => current,
    onStateChange: changes.subscribe,
  }),
  enter(state: AppState): void {
    current = state;
    changes.emit(state);
  },
};
