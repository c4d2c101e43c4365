/** Sent to the server unchanged. */
export interface CallerIdProof {
  signatureAlgorithm: string;
  payload: string;
  signature: string;
}

export type CallerIdResult = (CallerIdProof & { error?: undefined }) | { error: string };

/** A caller ID app that confirms the user's phone number. */
export interface CallerId {
  isUsable: () => Promise<boolean>;
  authenticate: () => Promise<CallerIdResult>;
}
