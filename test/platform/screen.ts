import type { Screen } from '../../src/platform/screen/types';
import { mockFunctions } from './mockFunctions';

export const screen = mockFunctions<Screen>({
  keepAwake: () => () => {},
  capture: async () => 'data:image/png;base64,AAAA',
});
