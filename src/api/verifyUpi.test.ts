import { http } from './http/client';
import { verifyUpi } from './verifyUpi';

const holder = { name_at_bank: 'ASHA RAO', vpa: 'asha@okbank' };

test.each([
  ['wrapped in data', { data: holder }, { success: true, data: holder }],
  ['by itself', holder, { success: true, data: holder }],
  ['missing', { message: 'OK' }, { success: false, message: 'Unable to process your request.' }],
])('the holder of a UPI ID may be %s', async (_, data, result) => {
  jest.spyOn(http, 'request').mockResolvedValue({ status: 200, data });
  expect(await verifyUpi('asha@okbank')).toEqual(result);
});
