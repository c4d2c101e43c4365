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
    // That the list was closed shows only in the app's return to the front. A picked number comes before it.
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
