/**
 * How the servers and outside services behave. `/control/settings` changes them, a reset restores
 * them.
 */
export interface Settings {
  /** Refuses new phone numbers. */
  signUpStopped: boolean;
  depositsStopped: boolean;
  /** Takes 28% tax from deposits. */
  gst: boolean;
  /** The result of checking identity proofs and bank accounts. */
  proofs: 'Verified' | 'Hold' | 'Rejected';
  /** The result of reviewing shared articles. */
  articles: 'Approved' | 'Rejected';
  /** The result of a payout. "error" refuses all withdrawals. */
  payouts: 'success' | 'pending' | 'failed' | 'error';
  /** Overrides fields of the hosted version file. */
  versionFile: Record<string, unknown>;
  /** The type of question that users see after joining a league. Null asks nothing. */
  survey: 'rating' | 'star_rating' | 'boolean' | 'options' | 'text' | null;
  /** Shows an extra bonus for inviting friends to users who rate the app highly. */
  referralOffer: boolean;
  /** The description of an available script update. Null if there is none. */
  update: string | null;
  /** The Play Store has a newer version. */
  storeUpdate: boolean;
  /** The response of the caller-id app on all phones. */
  callerId: { usable: boolean; mobileNumber?: string; error?: string };
  /** The geocoder's result for every position. Null finds nothing. */
  place: { state: string; country: string; pincode: string } | null;
}

export const defaultSettings = (): Settings => ({
  signUpStopped: false,
  depositsStopped: false,
  gst: false,
  proofs: 'Verified',
  articles: 'Approved',
  payouts: 'success',
  versionFile: {},
  survey: null,
  referralOffer: true,
  update: null,
  storeUpdate: false,
  callerId: { usable: false },
  place: { state: 'KA', country: 'IN', pincode: '560001' },
});
