import { AppState } from 'react-native';
import { requestHint } from 'react-native-otp-verify';
import { createEmitter } from '../emitter';
import { noNumberSelected, type PhoneHint, type PhoneSelected } from './types';

const selections = createEmitter<PhoneSelected>();

export const phoneHint: PhoneHint = {
  phoneSelection() {
    const finish = (selected: PhoneSelected): void => {
      appState.remove();
      selections.emit(selected);
    };
    // If the user closes the list, the only sign is that the app becomes active. A selected number
    // arrives earlier.
    const appState = AppState.addEventListener('change', (state) => {
      if (state === 'active') finish(noNumberSelected);
    });
    requestHint().then(
      (credential) => finish({ credential, resultCode: -1 }),
      () => finish(noNumberSelected),
    );
  },
  subscribe: selections.subscribe,
};
