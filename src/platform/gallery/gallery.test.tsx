import { gallery } from './index';

const mockUnlink = jest.fn<Promise<void>, [path: string]>(async () => {});
const mockCrop = jest.fn<Promise<unknown>, [options: object]>();
jest.mock('react-native-blob-util', () => ({
  fs: { dirs: { CacheDir: '/cache' }, unlink: (path: string) => mockUnlink(path) },
}));
jest.mock('react-native-image-crop-picker', () => ({
  openCropper: (options: object) => mockCrop(options),
}));

test('an image is resized, and the original in full size is deleted', async () => {
  mockCrop.mockResolvedValue({ path: 'file:///pictures/a.jpg', data: 'aGk=' });
  expect(await gallery.crop('file:///cache/b.jpg', {})).toMatchObject({ base64: 'aGk=' });
  expect(mockCrop.mock.lastCall?.[0]).toMatchObject({ compressImageMaxWidth: 2048 });

  mockCrop.mockRejectedValue(Object.assign(new Error(), { code: 'E_PICKER_CANCELLED' }));
  expect(await gallery.crop('b.jpg', { size: { width: 680, height: 400 } })).toBeNull();
  expect(mockCrop.mock.lastCall?.[0]).toMatchObject({ width: 680, height: 400 });
  expect(mockUnlink.mock.calls).toEqual(Array(2).fill(['/cache/react-native-image-crop-picker']));
});
