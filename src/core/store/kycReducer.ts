/*
 * Tracks the request for the page of the Aadhaar check: a start sets `initiate`, and a success or
 * failure clears it. A logout drops the result.
 */
import * as t from '../actionTypes';
import type { Id } from '../records/id';
import type { AadhaarKycState } from '../records/user';
import type { Action } from './actions';

export interface KycState {
  aadhaar: AadhaarKycState;
}

export type KycAction =
  | { type: typeof t.AADHAAR_KYC_INITIATE_START }
  | { type: typeof t.AADHAAR_KYC_INITIATE_SUCCESS; payload: { uri: string; userId?: Id } }
  /** Resets the state after a failure, or before another attempt. */
  | { type: typeof t.AADHAAR_KYC_INITIATE_FAILURE; payload?: Partial<AadhaarKycState> };

const initialState: KycState = { aadhaar: { initiate: false, success: false, uri: '' } };

export function kycReducer(state: KycState = initialState, action: Action): KycState {
  switch (action.type) {
    case t.AADHAAR_KYC_INITIATE_START:
      // An earlier `uri` and `success` stay while a new request runs.
      return { aadhaar: { ...state.aadhaar, initiate: true } };
    case t.AADHAAR_KYC_INITIATE_SUCCESS:
      // Nothing of the old state is kept, so a `userId` from an earlier response cannot remain.
      return { aadhaar: { initiate: false, success: true, ...action.payload } };
    case t.AADHAAR_KYC_INITIATE_FAILURE:
      // The payload comes last and wins. Without one, the flags are cleared but a loaded `uri`
      // stays, so another attempt passes an empty `uri` itself.
      return {
        aadhaar: { ...state.aadhaar, initiate: false, success: false, ...action.payload },
      };
    case t.LOGOUT:
      return initialState;
    default:
      return state;
  }
}
