import { AppState, BackHandler, Linking } from 'react-native';
import type { App, AppState as State } from './types';

const toState = (state: string): State => (state === 'active' ? 'active' : 'background');

export const app: App = {
  exit: () => BackHandler.exitApp(),
  openSettings: () => Linking.openSettings(),
  getState: () => toState(AppState.currentState),
  onStateChange(listener) {
    const subscription = AppState.addEventListener('change', (state) => listener(toState(state)));
    return () => subscription.remove();
  },
};
