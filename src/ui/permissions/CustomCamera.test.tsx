import { act, fireEvent, render, screen } from '@testing-library/react-native';

import { backButton } from '../../../test/platform/backButton';
import { camera } from '../../../test/platform/camera';
import { dialogs } from '../../../test/platform/dialogs';
import { gallery } from '../../../test/platform/gallery';
import { permissions } from '../../../test/platform/permissions';
import type { Photo } from '../../platform/camera/types';
import { CustomCamera } from './CustomCamera';

const setImage = jest.fn();
const changeStatus = jest.fn();
const open = () =>
  render(<CustomCamera defaultValue setImage={setImage} changeStatus={changeStatus} />);
const press = (name: string) =>
  act(async () => fireEvent.press(screen.getByRole('button', { name })));

beforeEach(() => {
  jest.clearAllMocks();
  camera.status = 'ready';
});

test('returns photos of both lenses and from the gallery', async () => {
  open();
  expect(screen.getByLabelText('front camera')).toBeOnTheScreen();
  await press('Switch lens');
  expect(screen.getByLabelText('back camera')).toBeOnTheScreen();
  await press('Take photo');
  // A double tap opens the phone's gallery once.
  const upload = screen.getByRole('button', { name: 'UPLOAD' });
  await act(async () => {
    fireEvent.press(upload);
    fireEvent.press(upload);
  });
  expect(setImage.mock.calls).toEqual([
    [{ source: 'data:image/jpeg;base64,c2hvdA==', uri: 'file:///shot.jpg' }],
    [
      {
        source: 'data:image/jpeg;base64,cGlja2Vk',
        uri: 'file:///picked.jpg',
        fileName: 'picked.jpg',
      },
    ],
  ]);
});

test('stays open after a failed, cancelled or refused photo', async () => {
  open();
  camera.capture.mockRejectedValueOnce(new Error('No picture'));
  await press('Take photo');
  gallery.pick.mockRejectedValueOnce(new Error('Cancelled'));
  await press('UPLOAD');
  permissions.request.mockResolvedValueOnce('denied');
  await press('UPLOAD');
  expect(gallery.pick).toHaveBeenCalledTimes(1);
  expect([setImage, changeStatus].some((call) => call.mock.calls.length)).toBe(false);
});

test('a photo is dropped if the user leaves before it is ready', async () => {
  let finish = (_photo: Photo) => {};
  camera.capture.mockReturnValueOnce(new Promise((resolve) => (finish = resolve)));
  const { unmount } = open();
  await press('Take photo');
  unmount();
  await act(async () => finish({ uri: 'file:///shot.jpg', base64: 'c2hvdA==' }));
  expect(setImage).not.toHaveBeenCalled();
});

test('closes after "back", and without a permission that only the settings can grant', async () => {
  open();
  act(() => void backButton.press());
  expect(changeStatus.mock.calls).toEqual([[1]]);
  camera.status = 'unavailable';
  permissions.check.mockResolvedValueOnce(false);
  open();
  expect(changeStatus).toHaveBeenCalledTimes(2);
  await act(async () => {});
  dialogs.press('Go to Settings');
  expect(screen.toJSON()).toBeNull();
});

test('explains why it closes if another app uses the camera', async () => {
  camera.status = 'unavailable';
  open();
  await act(async () => {});
  expect(dialogs.alert.mock.lastCall?.[1]).toContain('Another app may be using it');
});

test('a user who has just refused the camera is not asked again', async () => {
  dialogs.alert.mockClear();
  camera.status = 'refused';
  open();
  await act(async () => {});
  expect(changeStatus).toHaveBeenCalled();
  expect(dialogs.alert).not.toHaveBeenCalled();
});
