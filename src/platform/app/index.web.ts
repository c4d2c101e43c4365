import { dialogs } from '../dialogs';
import { leaveApp } from './leaveApp';
import type { App } from './types';

const getState = () => (document.visibilityState === 'visible' ? 'active' : 'background');

export const app: App = {
  exit: leaveApp,
  async openSettings() {
    dialogs.alert(
      'Site settings',
      'Tap the icon next to the web address to choose what this page can use.',
    );
  },
  getState,
  onStateChange(listener) {
    const notify = () => listener(getState());
    document.addEventListener('visibilitychange', notify);
    return () => document.removeEventListener('visibilitychange', notify);
  },
};
