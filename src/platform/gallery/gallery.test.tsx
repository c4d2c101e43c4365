import { gallery } from './index';

const mockUnlink = jest.fn<Promise<void>, [path: string]>(async () => {});
jest.mock('react-native-blob-util', () => ({
  fs: {
    dirs: { CacheDir: '/cache', PictureDir: '/files/Pictures' },
    unlink: (path: string) => mockUnlink(path),
  },
}));

const mockPick = jest.fn<Promise<unknown>, []>();
const mockCrop = jest.fn<Promise<unknown>, [options: object]>();
jest.mock('react-native-image-crop-picker', () => ({
  openPicker: () => mockPick(),
  openCropper: (options: object) => mockCrop(options),
}));

const size = { width: 680, height: 400 };
const original = '/files/Pictures/../../cache/temp';
const uncropped = '/cache/react-native-image-crop-picker';

beforeEach(() => mockUnlink.mockClear());

test('the crop screen gets the converted photo, and only the cropped one is kept', async () => {
  const path = 'file:///files/Pictures/whole.jpg';
  mockPick.mockResolvedValue({ path });
  const cropped = { path: 'file:///files/Pictures/small.jpg', filename: 'card.jpg', data: 'Y3V0' };
  mockCrop.mockResolvedValue(cropped);
  expect(await gallery.pick({ crop: true, size })).toMatchObject({ uri: cropped.path });
  expect(mockCrop.mock.lastCall?.[0]).toMatchObject({ path, ...size });
  // The original is deleted first: the user may swipe the app away while cropping.
  const copies = ['/files/Pictures/card.jpg', '/files/Pictures/whole.jpg'];
  expect(mockUnlink.mock.calls.flat()).toEqual([original, ...copies, uncropped]);
});

test('nothing stays on the phone if the user does not crop the photo', async () => {
  mockPick.mockResolvedValue({ path: 'file:///files/Pictures/whole.jpg' });
  mockCrop.mockRejectedValue(Object.assign(new Error(), { code: 'E_PICKER_CANCELLED' }));
  expect(await gallery.pick({ crop: true, size })).toBeNull();
  const copy = '/files/Pictures/whole.jpg';
  expect(mockUnlink.mock.calls.flat()).toEqual([original, copy, uncropped]);
});

test("a video that was picked as a photo stays in the user's gallery", async () => {
  mockPick.mockResolvedValue({ path: 'file:///storage/emulated/0/DCIM/holiday.mp4' });
  mockCrop.mockRejectedValue(new Error('Cannot crop video files'));
  await expect(gallery.pick({ crop: true, size })).rejects.toThrow();
  expect(mockUnlink.mock.calls.flat().join()).not.toContain('DCIM');
});
