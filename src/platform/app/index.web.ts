import { dialogs } from '../dialogs';
import { leaveApp } from './leaveApp';
import type { App } from './types';

const state = () => (document.visibilityState === 'visible' ? 'active' : 'background');

export const app: App = {
  exit: leaveApp,
  async openSettings() {
    dialogs.alert(
      'Site settings',
      'Tap the icon next to the web address to choose what this page can use.',
    );
  },
  state,
  onStateChange(listener) {
    const tell = () => listener(state());
    document.addEventListener('visibilitychange', tell);
    return () => document.removeEventListener('visibilitychange', tell);
  },
};
