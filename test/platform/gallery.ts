import type { Gallery } from '../../src/platform/gallery/types';
import { recorded } from './recorded';

export const gallery = recorded<Gallery>({
  pick: async () => ({ uri: 'file:///picked.jpg', base64: 'cGlja2Vk', fileName: 'picked.jpg' }),
  crop: async () => ({ uri: 'file:///cut.jpg', base64: 'Y3V0' }),
});
