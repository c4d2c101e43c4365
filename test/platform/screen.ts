import type { Screen } from '../../src/platform/screen/types';
import { recorded } from './recorded';

export const screen = recorded<Screen>({
  keepAwake: () => () => {},
  capture: async () => 'data:image/png;base64,AAAA',
});
