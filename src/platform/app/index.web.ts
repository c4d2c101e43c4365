import { dialogs } from '../dialogs';
import { leave } from './leave';
import type { App } from './types';

const state = () => (document.visibilityState === 'visible' ? 'active' : 'background');

export const app: App = {
  exit: leave,
  async openSettings() {
    dialogs.alert(
      'Site settings',
      'Press the sign beside the address of this page to choose what it may use.',
    );
  },
  state,
  onStateChange(listener) {
    const tell = () => listener(state());
    document.addEventListener('visibilitychange', tell);
    return () => document.removeEventListener('visibilitychange', tell);
  },
};
