/*
 * Runs `kycReducer` through the stages of the Aadhaar check: requested, loaded, failed, retried
 * and logged out. A row lists the actions and the state expected after the last one.
 */
import * as t from '../actionTypes';
import type { Action } from './actions';
import { kycReducer } from './kycReducer';

const none = { initiate: false, success: false, uri: '' };
const start: Action = { type: t.AADHAAR_KYC_INITIATE_START };
const loaded: Action = { type: t.AADHAAR_KYC_INITIATE_SUCCESS, payload: { uri: 'https://kyc' } };

test.each<[string, Action[], object]>([
  ['being requested', [start], { ...none, initiate: true }],
  ['loaded', [start, loaded], { initiate: false, success: true, uri: 'https://kyc' }],
  ['reset after a failure', [start, { type: t.AADHAAR_KYC_INITIATE_FAILURE }], none],
  [
    'reset for another attempt',
    [loaded, { type: t.AADHAAR_KYC_INITIATE_FAILURE, payload: none }],
    none,
  ],
  ['reset by a logout', [start, loaded, { type: t.LOGOUT }], none],
])('the page of the Aadhaar check is %s', (_what, actions, aadhaar) => {
  // A logout returns the initial state whatever came before, so it also serves to obtain that
  // state.
  const initial = kycReducer(undefined, { type: t.LOGOUT });
  expect(actions.reduce(kycReducer, initial)).toEqual({ aadhaar });
});
