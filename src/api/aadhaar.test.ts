import { setUpSignedInUser } from '../../test/actionCreators';
import * as t from '../core/actionTypes';
import { store } from '../core/store';
import { sendAadhaarCode, verifyAadhaarCode } from './aadhaar';

const { sandbox, me } = setUpSignedInUser();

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
