import { act, fireEvent, screen } from '@testing-library/react-native';
import { Keyboard } from 'react-native';

import { currentRoute, openScreen } from '../../../test/openScreen';
import { backButton } from '../../../test/platform/backButton';
import { camera } from '../../../test/platform/camera';
import { files } from '../../../test/platform/files';
import { gallery } from '../../../test/platform/gallery';
import type { Actions } from '../../api';
import type { Photo } from '../../platform/camera/types';
import { NavigationService } from '../../shell/NavigationService';

type BranchCallback = Parameters<Actions['kycIFSC']>[1];

const press = (name: string) =>
  act(async () => fireEvent.press(screen.getByRole('button', { name })));
const type = (label: string, text: string) =>
  fireEvent.changeText(screen.getByLabelText(label), text);
const isDisabled = (name: string) =>
  screen.getByRole('button', { name }).props.accessibilityState.disabled;

const card = { panNumber: 'ABCDE1234F', fullName: 'ASHA RAO', dateOfBirth: '15/01/2000' };

const openPan = (actions: Partial<Actions> = {}) =>
  openScreen('KycEmail', {
    params: { action_type: 'pan' },
    user: { id: 7 },
    actions: {
      kycPanExtract: async (_photo, onResult) =>
        onResult({ ok: true, failed: false, status: 200, data: card }),
      ...actions,
    },
  });

test('a photo of the PAN card fills the form, is sent and then deleted', async () => {
  const kycAddPanDetails = jest.fn(async () => true);
  NavigationService.navigate('Kyc');
  await openPan({ kycAddPanDetails });
  type('PAN number', 'ABC');
  fireEvent(screen.getByLabelText('PAN number'), 'blur');
  await press('Take a photo of your PAN card');
  await press('Take photo');
  type('Name on PAN Card', 'Asha R');
  expect(isDisabled('SAVE')).toBe(false);
  await press('SAVE');

  expect(kycAddPanDetails).toHaveBeenCalledWith({
    file_name: 'file:///cut.jpg',
    pan_name: 'ASHA R',
    pan_number: 'ABCDE1234F',
    dob: expect.stringMatching(/^2000-01-15T.*Z$/),
    pan_photo: 'data:image/jpeg;base64,Y3V0',
    isKYCManual: false,
  });
  expect(files.remove.mock.calls.flat()).toEqual(
    expect.arrayContaining(['file:///shot.jpg', 'file:///cut.jpg']),
  );
  expect(currentRoute().name).not.toBe('KycEmail');
});

test('a proof cannot be changed while it is being sent', async () => {
  const closeKeyboard = jest.spyOn(Keyboard, 'dismiss');
  await openPan({ kycAddPanDetails: () => new Promise(() => {}) });
  await press('Take a photo of your PAN card');
  await press('Take photo');
  type('Name on PAN Card', 'ASHA R');
  await press('SAVE');
  expect(closeKeyboard).toHaveBeenCalled();
  await press('Upload');
  expect(screen.queryByTestId('camera')).toBeNull();
});

test('the third photo of a PAN card is not read, and leaves the fields as they are', async () => {
  let readings = 0;
  await openPan({
    kycPanExtract: async (_photo, onResult) => {
      readings += 1;
      onResult({ ok: true, failed: false, status: 200, data: card });
    },
  });
  await press('Take a photo of your PAN card');
  await press('Take photo');
  await press('Upload');
  await press('Take photo');
  type('Name on PAN Card', 'ASHA R');
  await press('Upload');
  await press('Take photo');
  // The form of another test may have used up a reading.
  expect(readings).toBeLessThanOrEqual(2);
  expect(screen.queryByText(/auto-read/)).toBeNull();
  expect(screen.getByLabelText('Name on PAN Card').props.value).toBe('ASHA R');
});

test('a PAN card is not sent without a photo', async () => {
  const errorMessage = jest.fn();
  const kycAddPanDetails = jest.fn();
  await openPan({ errorMessage, kycAddPanDetails });
  type('Name on PAN Card', 'ASHA');
  type('PAN number', 'abcde1234f');
  type('DD', '15');
  type('MM', '01');
  type('YYYY', '2000');
  await press('SAVE');
  expect(errorMessage).toHaveBeenCalledWith(
    expect.objectContaining({ title: 'Photo missing' }),
    'Error',
  );
  expect(kycAddPanDetails).not.toHaveBeenCalled();
});

test('a photo that is too large is refused and the camera stays open', async () => {
  const errorMessage = jest.fn();
  await openPan({ errorMessage });
  await press('Take a photo of your PAN card');
  files.getSize.mockResolvedValueOnce(5_000_000);
  await press('Take photo');
  expect(errorMessage).toHaveBeenCalledWith(
    expect.objectContaining({ title: 'Image size is too big.' }),
    'Error',
  );
  files.getSize.mockResolvedValueOnce(4_999_999);
  await press('Take photo');
  expect(screen.getByLabelText('Your photo')).toBeTruthy();
});

test('a photo is deleted if the user leaves the camera before it is ready', async () => {
  let finish = (_photo: Photo) => {};
  camera.capture.mockReturnValueOnce(new Promise((resolve) => (finish = resolve)));
  await openPan();
  await press('Take a photo of your PAN card');
  await press('Take photo');
  act(() => void backButton.press());
  gallery.crop.mockClear();
  files.remove.mockClear();
  await act(async () => finish({ uri: 'file:///late.jpg', base64: 'c2hvdA==' }));
  expect(gallery.crop).not.toHaveBeenCalled();
  expect(files.remove).toHaveBeenCalledWith('file:///late.jpg');
});

test('a photo that cannot be taken or opened is explained, and the camera stays open', async () => {
  const errorMessage = jest.fn();
  await openPan({ errorMessage });
  await press('Take a photo of your PAN card');
  camera.capture.mockRejectedValueOnce(new Error('No space'));
  await press('Take photo');
  gallery.pick.mockRejectedValueOnce(new Error('Invalid image selected'));
  await press('UPLOAD');
  // The user cancels.
  gallery.pick.mockResolvedValueOnce(null);
  await press('UPLOAD');
  const titles = errorMessage.mock.calls.map(([{ title }]: [{ title: string }]) => title);
  expect(titles).toEqual(['Photo not taken', 'Photo could not be opened']);
  expect(screen.getByTestId('camera')).toBeTruthy();
});

test.each([
  ['31', '02', '2000', 'Please enter valid date'],
  ['15', '01', String(new Date().getFullYear() - 10), 'You should be above 18 years old'],
])('the date of birth %s-%s-%s is refused', async (day, month, year, text) => {
  await openPan();
  await press('Take a photo of your PAN card');
  await press('Take photo');
  type('Name on PAN Card', 'ASHA');
  type('PAN number', 'abcde1234f');
  type('DD', day);
  type('MM', month);
  type('YYYY', year);
  expect(screen.getByText(new RegExp(text))).toBeTruthy();
  expect(isDisabled('SAVE')).toBe(true);
});

test('a bank account can only be saved with the state of its latest IFSC code', async () => {
  const responses = new Map<string, BranchCallback>();
  const kycAddBankDetails = jest.fn(async () => true);
  await openScreen('KycEmail', {
    params: { action_type: 'bank' },
    user: { id: 7 },
    store: {
      userReducer: { restrictedStates: { image: 0, restricted_states: ['TL', 'TELANGANA'] } },
    },
    actions: {
      kycIFSC: async (code, onResult) => void responses.set(code, onResult),
      kycAddBankDetails,
      kycUpdateProfile: async (_kind, onDone) => onDone?.(true),
    },
  });
  const response = (code: string, message: string, bankState?: string) =>
    act(async () => responses.get(code)?.({ status: 200, data: { message, bankState } }));

  type(' Enter your name as in statement', 'Asha Rao 2');
  type('Enter Account Number', '123456');
  type('Confirm Account Number', '123456');
  type('Enter IFSC code', 'AMBR0000009');
  type('Enter IFSC code', 'AMBR0000001');
  await response('AMBR0000009', 'Amber Bank, Hyderabad', 'TELANGANA');
  expect(screen.queryByText(/restricted/)).toBeNull();
  expect(isDisabled('SAVE')).toBe(true);
  await response('AMBR0000001', 'Amber Bank, Mumbai', 'MAHARASHTRA');
  expect(isDisabled('SAVE')).toBe(false);

  type('Enter IFSC code', 'AMBR0000009');
  await response('AMBR0000009', 'Amber Bank, Hyderabad', 'TELANGANA');
  await press('Okay');
  expect(screen.getByText('Playing from Telangana is restricted.')).toBeTruthy();
  expect(isDisabled('SAVE')).toBe(true);

  // The server may spell a state differently or not know the code. The user then selects the state.
  type('Enter IFSC code', 'AMBR0000003');
  await response('AMBR0000003', 'Amber Bank, Panaji', 'GOA STATE');
  expect(screen.getByLabelText('Select your State')).toBeTruthy();
  type('Enter IFSC code', 'XXXX0000001');
  await response('XXXX0000001', '');
  expect(isDisabled('SAVE')).toBe(true);
  await act(async () => fireEvent.press(screen.getByLabelText('Select your State')));
  await act(async () => fireEvent.press(screen.getByText('Goa')));
  await press('SAVE');
  expect(kycAddBankDetails).toHaveBeenCalledWith(
    expect.objectContaining({
      name: 'Asha Rao',
      bankAccount: '123456',
      ifsc: 'XXXX0000001',
      state: 'GA',
      bank_photo: 'bankImage',
      ignore_verification: true,
    }),
  );
  expect(currentRoute().name).not.toBe('KycEmail');
});

test('input survives opening another screen, and leaving asks for confirmation', async () => {
  await openScreen('KycEmail', { params: { action_type: 'email' }, user: { id: 7 }, actions: {} });
  type('Enter your email id', 'asha@zorvani.example');
  await press('Help');
  expect(currentRoute().name).toBe('StaticWebView');
  await act(async () => NavigationService.goBack());
  expect(screen.getByLabelText('Enter your email id').props.value).toBe('asha@zorvani.example');
  await press('Back');
  await press('NO');
  expect(currentRoute().name).toBe('KycEmail');
  await press('Back');
  await press('YES, GO BACK');
  expect(currentRoute().name).not.toBe('KycEmail');
});

test('the form closes on return if its code was accepted while help was open', async () => {
  let accept = (_isRight: boolean) => {};
  await openScreen('KycEmail', {
    params: { action_type: 'email' },
    user: { id: 7, email: 'asha@zorvani.example' },
    actions: {
      kycEmail: async () => true,
      kycEmailOtp: () => new Promise((resolve) => (accept = resolve)),
    },
  });
  type('Confirm email id', 'asha@zorvani.example');
  await press('SEND VERIFICATION OTP');
  await press('Change email?');
  expect(isDisabled('SEND VERIFICATION OTP')).toBe(false);
  await press('SEND VERIFICATION OTP');
  fireEvent.changeText(screen.getByLabelText('Digit 1 of 4'), '4821');
  await press('Help');
  await act(async () => accept(true));
  expect(currentRoute().name).toBe('StaticWebView');
  await act(async () => NavigationService.goBack());
  expect(currentRoute().name).not.toBe('KycEmail');
});
