import type { Gallery } from '../../src/platform/gallery/types';
import { mockFunctions } from './mockFunctions';

export const gallery = mockFunctions<Gallery>({
  pick: async () => ({ uri: 'file:///picked.jpg', base64: 'cGlja2Vk', fileName: 'picked.jpg' }),
  crop: async () => ({ uri: 'file:///cut.jpg', base64: 'Y3V0' }),
});
