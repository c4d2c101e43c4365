import { callbackMock, setUpSignedInUser, testActionCreators } from '../../test/actionCreators';
import { speedUpTimers } from '../../test/fastTimers';
import { analytics } from '../../test/platform/analytics';
import { storage } from '../../test/platform/storage';
import { requestsDuring } from '../../test/sandbox';
import * as t from '../core/actionTypes';
import { store } from '../core/store';
import * as kyc from './kyc';
import { getProfile } from './profile';

const { sandbox, me } = setUpSignedInUser();

const TRY_AGAIN = 'Unable to process your request, please try again';
const NO_EMAIL = 'Unable to send verification email. Please try again.';
const email = 'asha@zorvani.example';
const photo = 'data:image/jpeg;base64,aGVsbG8=';
const pan = {
  pan_name: 'ASHA VERULKAR',
  dob: '1994-08-12T00:30:00.000Z',
  file_name: 'pan.jpg',
  pan_photo: photo,
  isKYCManual: false,
};
const bank = {
  name: 'Asha Verulkar',
  bankAccount: '123456789012',
  ifsc: 'AMBR0000001',
  state: 'KA',
  file_name: 'bank.png',
  bank_photo: 'bankImage',
};

/** Only one bank account can be linked, and it can be unlinked only after 14 days. */
function unlinkBank(): void {
  sandbox.world.advance(15 * 24 * 60 * 60_000);
  if (sandbox.world.payouts.listed(me()).bank.length > 0) sandbox.world.payouts.unlink(me());
}

testActionCreators<typeof kyc>(sandbox, {
  kycEmail: [
    () => kyc.kycEmail(email),
    { dispatched: [{ type: t.TOGGLE_ERROR_MESSAGE, showToast: false }] },
    { failure: ['Resend Email Failed', NO_EMAIL] },
  ],
  kycEmailOtp: [
    () => kyc.kycEmailOtp(sandbox.world.codes.last(email)!),
    {
      success: ['Email Verified successfully', 'Your email id has been verified successfully.'],
    },
    { failure: ['OTP Failed', NO_EMAIL] },
  ],
  kycPanExtract: [
    () => kyc.kycPanExtract(photo, callbackMock),
    {
      callbackCalls: [
        [
          expect.objectContaining({
            status: 200,
            data: expect.objectContaining({ dateOfBirth: '12/08/1994' }),
          }),
        ],
      ],
    },
    {
      callbackCalls: [[expect.objectContaining({ status: 500 })]],
      failure: ['Pan Extraction failed.', 'Pan Extraction failed. Please try again.'],
    },
  ],
  kycAddPanDetails: [
    () => kyc.kycAddPanDetails({ ...pan, pan_number: 'ABCPV1234K' }),
    {
      dispatched: [],
      success: ['PAN Information Added', 'Your PAN details have been successfully added'],
    },
    { failure: ['Unable to add PAN details', TRY_AGAIN] },
  ],
  kycIFSC: [
    () => kyc.kycIFSC('AMBR0000009', callbackMock),
    {
      callbackCalls: [
        [
          expect.objectContaining({
            data: { message: expect.stringContaining('Hyderabad'), bankState: 'TELANGANA' },
          }),
        ],
      ],
    },
    { callbackCalls: [[undefined, 500]] },
  ],
  kycAddBankDetails: [
    () => {
      unlinkBank();
      return kyc.kycAddBankDetails({ ...bank, ignore_verification: true });
    },
    { dispatched: [] },
    { failure: ['Unable to add bank details', TRY_AGAIN] },
  ],
  kycAddBankDetailsVerification: [
    () =>
      kyc.kycAddBankDetailsVerification({
        initiate_verification: true,
        is_playstore_build: false,
      }),
    {
      success: [
        'KYC details uploaded successfully.',
        'Wait for approval process to get completed.',
      ],
    },
    { failure: ['Unable to Submit details for Verification', TRY_AGAIN] },
  ],
  kycAddAadhaarDetails: [
    () =>
      kyc.kycAddAadhaarDetails({
        aadhar_number: '400000000001',
        address_photo_front: photo,
        address_photo_back: photo,
        address_photo_front_file_name: 'front.jpg',
        address_photo_back_file_name: 'back.jpg',
        state: 'KA',
      }),
    {},
    { failure: ['Unable to add aadhaar details', TRY_AGAIN] },
  ],
  getAadhaarKycUriAsync: [
    () => kyc.getAadhaarKycUriAsync(),
    { state: { 'kycReducer.aadhaar.uri': expect.stringContaining('/pages/digilocker') } },
    {
      dispatched: [{ type: t.AADHAAR_KYC_INITIATE_START }],
      failure: ['Aadhaar Verification failed', expect.stringContaining('googly')],
      state: { 'kycReducer.aadhaar.initiate': false },
    },
  ],
  resetAadhaarStateAction: [
    () => kyc.resetAadhaarStateAction(),
    { state: { 'kycReducer.aadhaar.success': false, 'kycReducer.aadhaar.uri': '' } },
  ],
  kycUpdateProfile: [
    () => kyc.kycUpdateProfile('Bank', callbackMock),
    {
      callbackCalls: [[true]],
      success: ['Bank Information Added', 'Your Bank details have been successfully added'],
      state: { 'userReducer.userData.aadhar_status': 'Hold' },
    },
    {
      callbackCalls: [[true]],
      success: ['Bank Information Added', 'Your Bank details have been successfully added'],
      dispatched: [{ type: t.UPDATE_PROFILE, userData: expect.anything() }],
    },
  ],
});

test('PAN and bank details are neither sent to analytics nor stored on the phone', async () => {
  analytics.logEvent.mockClear();
  const secrets = { pan_number: 'ABCPV1234K', accesstoken: 'token-1' };
  const body = { message: 'Blurred', ...secrets, bank_details: { ifsc: 'AMBR0000001' } };
  const path = '/user/auth/pan-details-new';
  sandbox.interference.add({ path, status: 400, body });
  await store.dispatch(kyc.kycAddPanDetails({}));
  sandbox.interference.add({ path, status: 200, body: { ...body, pan_status: 'Hold' } });
  await store.dispatch(kyc.kycAddPanDetails({}));

  const events = JSON.stringify(analytics.logEvent.mock.calls);
  expect(events).toContain('Blurred');
  const storedUser = storage.values.get('userData');
  expect(storedUser).toContain('"pan_status":"Hold"');
  expect(store.getState().userReducer.userData).toMatchObject({ pan_number: 'ABCPV1234K' });
  for (const secret of ['ABCPV', 'token-1', 'AMBR0'])
    expect(events + storedUser).not.toContain(secret);
});

test('an email is verified even if the response to its OTP gets lost', async () => {
  const newEmail = 'asha.verulkar@zorvani.example';
  store.dispatch({ type: t.UPDATE_PROFILE, userData: { email_verified: false } });
  await store.dispatch(kyc.kycEmail(newEmail));
  sandbox.interference.add({ path: '/user/auth/verify-email-otp', lost: true });
  const code = sandbox.world.codes.last(newEmail)!;
  expect(await store.dispatch(kyc.kycEmailOtp(code))).toBe(true);
  expect(store.getState().userReducer.userData.email_verified).toBe(true);
  expect(await store.dispatch(kyc.kycEmailOtp('0000'))).toBe(false);
});

describe('on slow connections', () => {
  speedUpTimers();
  test('a PAN is saved even if the response gets lost', async () => {
    await store.dispatch(getProfile());
    sandbox.interference.add({ path: '/user/auth/pan-details-new', lost: true });
    const body = { ...pan, pan_number: 'abcpv1234k' };
    expect(await store.dispatch(kyc.kycAddPanDetails(body))).toBe(true);
  });

  test.each([
    ['was rejected', { pan_status: 'Rejected', pan_picture: '/blurred.jpg' }, true],
    ['has a new signature', { pan_status: 'Hold', pan_picture: '/pan.jpg?signature=2' }, true],
    ['was not loaded before', { pan_status: 'Hold', pan_picture: '/pan.jpg' }, false],
  ])('a PAN is not saved if the old photo %s', async (_name, details, isLoaded) => {
    const pan_number = 'ABCPV1234K';
    Object.assign(me().details, { pan_number, pan_picture: '/pan.jpg?signature=1' });
    if (isLoaded) await store.dispatch(getProfile());
    else store.dispatch({ type: t.LOGOUT });
    Object.assign(me().details, details);
    sandbox.interference.add({ path: '/user/auth/pan-details-new', cut: true });
    expect(await store.dispatch(kyc.kycAddPanDetails({ ...pan, pan_number }))).toBe(false);
  });

  test('one tap orders one Aadhaar verification, and a lost response is explained', async () => {
    const path = '/user/auth/request-idfy-verification';
    const order = () => store.dispatch(kyc.getAadhaarKycUriAsync());
    sandbox.interference.add({ path, delay: 800 });
    const requests = await requestsDuring(sandbox, order);
    expect(requests.filter((url) => url === path)).toHaveLength(1);
    expect(store.getState().kycReducer.aadhaar.success).toBe(true);

    sandbox.interference.add({ path, lost: true });
    await order();
    expect(store.getState().commonReducer.errorMessage.description).toMatch(/your connection/);
    expect(store.getState().kycReducer.aadhaar).toMatchObject({ initiate: false, success: false });
  });

  test('a saved bank account is shown', async () => {
    const status = () => store.getState().userReducer.userData.beneficiary_status;
    store.dispatch({ type: t.UPDATE_PROFILE, userData: { beneficiary_status: 'Rejected' } });
    sandbox.interference.add({ path: '/user/auth/profile', delay: 1500 });
    await new Promise((resolve) => void store.dispatch(kyc.kycUpdateProfile('Bank', resolve)));
    expect(status()).toBe('Hold');
    expect(store.getState().commonReducer.errorMessage.title).toBe('Bank Information Added');
  });
});

test('a cancelled reading of the PAN card shows no message', async () => {
  callbackMock.mockClear();
  store.dispatch({ type: t.TOGGLE_ERROR_MESSAGE, showToast: false });
  const reading = kyc.kycPanExtract(photo, callbackMock, ({ cancel }) => setTimeout(cancel, 20));
  sandbox.interference.add({ path: '/user/auth/extract-pan-details', delay: 100 });
  await store.dispatch(reading);
  expect(callbackMock).toHaveBeenCalledTimes(1);
  expect(store.getState().commonReducer.showErrorMessage).toBe(false);
});
