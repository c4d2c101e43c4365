import type { Dialogs } from '../../src/platform/dialogs/types';
import { mockFunctions } from './mockFunctions';

const mocked = mockFunctions<Dialogs>({ alert: () => {} });

/** `press` presses a button of the last alert. */
export const dialogs = {
  ...mocked,
  press(text: string): void {
    const buttons = mocked.alert.mock.lastCall?.[2] ?? [];
    const button = buttons.find((each) => each.text === text);
    if (!button) throw new Error(`No alert with the button "${text}"`);
    button.onPress?.();
  },
};
