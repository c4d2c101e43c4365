/** What the server checks; passed on unchanged. */
export interface CallerIdProof {
  signatureAlgorithm: string;
  payload: string;
  signature: string;
}

export type CallerIdResult = (CallerIdProof & { error?: undefined }) | { error: string };

/** The caller-id app that can vouch for the user's number. */
export interface CallerId {
  isUsable: () => Promise<boolean>;
  authenticate: () => Promise<CallerIdResult>;
}
