import { setUpSignedInUser } from '../../test/actionCreators';
import { speedUpTimers } from '../../test/fastTimers';
import * as t from '../core/actionTypes';
import { store } from '../core/store';
import { readAadhaar, sendAadhaarCode, verifyAadhaarCode } from './aadhaar';

const { sandbox, me } = setUpSignedInUser();
speedUpTimers();

test('an Aadhaar is verified even if the response to its OTP gets lost', async () => {
  const user = me();
  user.details = { ...user.details, aadhar_status: undefined };
  store.dispatch({ type: t.UPDATE_PROFILE, userData: { id: user.id } });
  const sent = await sendAadhaarCode('234567890124');
  const reference = (sent.ok && sent.data.ref_id) || '';
  const code = sandbox.world.codes.last(user.mobileNumber)!;
  sandbox.interference.add({ path: '/user/withdrawal/verify-aadhaar-otp', lost: true });
  expect(await verifyAadhaarCode(code, reference)).toMatchObject({ ok: true });
  expect(await verifyAadhaarCode(code, reference)).toMatchObject({ ok: false, status: 400 });
});

test('a photo of an Aadhaar verifies the user even if the response gets lost', async () => {
  const user = me();
  const path = '/user/auth/upload-aadhaar-ocr';
  user.details = { ...user.details, aadhar_status: undefined };
  sandbox.interference.add({ path, cut: true });
  expect(await readAadhaar('aGVsbG8=')).toMatchObject({ ok: false });
  sandbox.interference.add({ path, lost: true });
  const response = await readAadhaar('aGVsbG8=');
  expect(response).toMatchObject({ ok: true, data: { aadhar_number: me().details.aadhar_number } });
});
