/** How the world's operators and outside services behave. Control changes it; a reset restores it. */
export interface Settings {
  /** New numbers are turned away. */
  signUpStopped: boolean;
  depositsStopped: boolean;
  /** Deposits are taxed. */
  gst: boolean;
  /** What checks of identity proofs and bank accounts end with. */
  proofs: 'Verified' | 'Hold' | 'Rejected';
  /** What reviews of shared articles end with. */
  articles: 'Approved' | 'Rejected';
  /** How a payout ends that was sent to the bank; "error": there are none for now. */
  payouts: 'success' | 'pending' | 'failed' | 'error';
  /** Laid over the hosted version file. */
  versionFile: Record<string, unknown>;
  /** The kind of question that is asked of who has joined a league, if one is. */
  survey: 'rating' | 'star_rating' | 'boolean' | 'options' | 'text' | null;
  /** Friends are worth more for who likes the app. */
  referralOffer: boolean;
  /** The description of the script package that is offered, if one is. */
  update: string | null;
  /** The store has a newer version of the app. */
  storeUpdate: boolean;
  /** What the caller-id app on the phones says. */
  callerId: { usable: boolean; mobileNumber?: string; error?: string };
  /** Where the geocoder finds every position, in its own codes. */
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
