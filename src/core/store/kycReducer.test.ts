import * as t from '../actionTypes';
import type { Action } from './actions';
import { kycReducer } from './kycReducer';

const none = { initiate: false, success: false, uri: '' };
const start: Action = { type: t.AADHAAR_KYC_INITIATE_START };
const arrived: Action = { type: t.AADHAAR_KYC_INITIATE_SUCCESS, payload: { uri: 'https://kyc' } };

test.each<[string, Action[], object]>([
  ['asked for', [start], { ...none, initiate: true }],
  ['arrived', [start, arrived], { initiate: false, success: true, uri: 'https://kyc' }],
  ['failed', [start, { type: t.AADHAAR_KYC_INITIATE_FAILURE }], none],
  ['reset', [arrived, { type: t.AADHAAR_KYC_INITIATE_FAILURE, payload: none }], none],
  ['left by a user who logs out', [start, arrived, { type: t.LOGOUT }], none],
])('the page of the Aadhaar check, %s', (_what, actions, aadhaar) => {
  const initial = kycReducer(undefined, { type: t.LOGOUT });
  expect(actions.reduce(kycReducer, initial)).toEqual({ aadhaar });
});
