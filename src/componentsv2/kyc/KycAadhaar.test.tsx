import { act, fireEvent, screen } from '@testing-library/react-native';

import { here, openScreen } from '../../../test/openScreen';
import { app } from '../../../test/platform/app';
import * as aadhaar from '../../api/aadhaar';

jest.mock('../../api/aadhaar');
const { readAadhaar, sendAadhaarCode, verifyAadhaarCode } = jest.mocked(aadhaar);

const press = (name: string | RegExp) =>
  act(async () => fireEvent.press(screen.getByRole('button', { name })));
const wait = (time: number) => act(() => jest.advanceTimersByTimeAsync(time));
const refusal = (status: number | undefined, data = {}) =>
  ({ ok: false, failed: true, status, data }) as const;

const showErrorMessage = jest.fn();
const updateUserDataAction = jest.fn();
const images = { imageName: 'file:///cut.jpg', image: 'data:image/jpeg;base64,Y3V0' };

beforeEach(() => {
  jest.useFakeTimers();
  jest.clearAllMocks();
});
afterEach(() => jest.useRealTimers());

const openPhoto = () =>
  openScreen('KycAadharCamera', {
    params: { images },
    actions: { showErrorMessage, updateUserDataAction },
  });

test('a card that can be read verifies the user, who then goes on', async () => {
  readAadhaar.mockResolvedValue({
    ok: true,
    failed: false,
    status: 200,
    data: { aadhar_number: '500000000001' },
  });
  await openPhoto();
  await press('Verify (~1 min)');
  expect(readAadhaar).toHaveBeenCalledWith('Y3V0');
  expect(updateUserDataAction).toHaveBeenCalledWith({
    aadhar_status: 'Verified',
    aadhar_number: '500000000001',
  });
  expect(here().name).toBe('KycAadharCamera');
  await wait(3000);
  expect(here().name).not.toBe('KycAadharCamera');
});

test.each([
  ['no photo', refusal(400, { message: 'aadhaar image is required' }), /not clear/, 'Retake Image'],
  [
    'an unclear photo',
    refusal(500, { message: 'Unable to process your request, please try again later' }),
    /not clear/,
    'Retake Image',
  ],
  ['a server that is down', refusal(500), /Server Down/, 'Go Back'],
])('%s says what to do next', async (_name, answer, title, way) => {
  readAadhaar.mockResolvedValue(answer);
  await openPhoto();
  await press('Verify (~1 min)');
  expect(screen.getByText(title)).toBeTruthy();
  await press(way);
  expect(!!screen.queryByTestId('camera')).toBe(way === 'Retake Image');
});

test.each([
  ['a card that is not valid leads back', refusal(400, { message: 'Expired' }), 'Expired', false],
  ['a lost connection keeps the photo', refusal(undefined), /connection/, true],
])('%s', async (_name, answer, description, stays) => {
  readAadhaar.mockResolvedValue(answer);
  await openPhoto();
  await press('Verify (~1 min)');
  expect(showErrorMessage).toHaveBeenCalledWith(
    expect.objectContaining({ description: expect.stringMatching(description) }),
  );
  expect(here().name === 'KycAadharCamera').toBe(stays);
});

test('a code that was sent again goes with its own reference, and may still be refused', async () => {
  sendAadhaarCode.mockResolvedValue({
    ok: true,
    failed: false,
    status: 200,
    data: { ref_id: 'second' },
  });
  const answer = refusal(400, { state_restriction: true, age_restriction: true });
  verifyAadhaarCode.mockImplementation(async () => {
    await new Promise((resolve) => setTimeout(resolve, 5000));
    return answer;
  });
  await openScreen('KycAadhaarOtp', {
    params: { ref_id: 'first', aadhaarNumber: '400000000001' },
    actions: {},
  });
  expect(screen.getByText('00:45')).toBeTruthy();
  await wait(36 * 1400);
  expect(screen.getByText('00:09')).toBeTruthy();
  await wait(10 * 1400);
  await press('Resend OTP');
  fireEvent.changeText(screen.getByLabelText('Enter OTP'), '482193');
  await press('VERIFY OTP');
  await wait(4100);
  expect(screen.getByText(/^Hold tight!/)).toBeTruthy();
  await wait(1000);
  expect(verifyAadhaarCode).toHaveBeenCalledWith('482193', 'second');
  await press(/Play Free League/);
  expect(app.exit).toHaveBeenCalled();
});
