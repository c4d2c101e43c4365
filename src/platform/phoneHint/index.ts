import { AppState } from 'react-native';
import { requestHint } from 'react-native-otp-verify';
import { createEmitter } from '../emitter';
import { noNumber, type PhoneHint, type PhoneSelected } from './types';

const selections = createEmitter<PhoneSelected>();

export const phoneHint: PhoneHint = {
  phoneSelection() {
    const end = (selected: PhoneSelected): void => {
      back.remove();
      selections.emit(selected);
    };
    // That the list was closed shows only in the app's return to the front. A picked number comes before it.
    const back = AppState.addEventListener('change', (state) => {
      if (state === 'active') end(noNumber);
    });
    requestHint().then(
      (credential) => end({ credential, resultCode: -1 }),
      () => end(noNumber),
    );
  },
  subscribe: selections.subscribe,
};
