import BlobUtil from 'react-native-blob-util';
import ImagePicker from 'react-native-image-crop-picker';

import { gallery } from './index';

jest.mock('react-native-blob-util', () => ({
  fs: { dirs: { CacheDir: '/cache' }, unlink: jest.fn() },
}));
jest.mock('react-native-image-crop-picker', () => ({ openCropper: jest.fn() }));
const cut = jest.mocked(ImagePicker.openCropper);
const unlink = jest.mocked(BlobUtil.fs.unlink);

test('a picture is made small enough to be sent, and its full size does not stay on the phone', async () => {
  unlink.mockResolvedValue(undefined);
  cut.mockResolvedValue({ path: 'file:///pictures/a.jpg', data: 'aGk=' } as never);
  expect(await gallery.crop('file:///cache/b.jpg', {})).toMatchObject({ base64: 'aGk=' });
  expect(cut.mock.lastCall?.[0]).toMatchObject({ compressImageMaxWidth: 2048 });

  cut.mockRejectedValue(Object.assign(new Error(), { code: 'E_PICKER_CANCELLED' }));
  expect(await gallery.crop('b.jpg', { size: { width: 680, height: 400 } })).toBeNull();
  expect(cut.mock.lastCall?.[0]).toMatchObject({ width: 680, height: 400 });
  expect(unlink.mock.calls).toEqual(Array(2).fill(['/cache/react-native-image-crop-picker']));
});
