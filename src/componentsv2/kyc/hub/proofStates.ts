import type { UserData } from '../../../core/records/user';

export type KycProofStatus = 'verified' | 'rejected' | 'pending' | 'missing';

/** What the button under the proofs does, or what still keeps it from doing anything. */
interface KycState {
  email: KycProofStatus;
  pan: KycProofStatus;
  bank: KycProofStatus;
  /** What the user has to do before the proofs can be checked. */
  todo?: 'add' | 'correct';
  canPress: boolean;
  isVerified: boolean;
  /** The proofs are with those who check them. */
  isSubmitted: boolean;
}

const known: Record<string, KycProofStatus> = {
  Rejected: 'rejected',
  Verified: 'verified',
  Hold: 'pending',
};

function panStatusOf({ pan_status, pan_number }: UserData): KycProofStatus {
  if (pan_status) return known[pan_status] ?? 'missing';
  return pan_number ? 'pending' : 'missing';
}

const isIn = (status: KycProofStatus): boolean => status === 'pending' || status === 'verified';

/**
 * How far somebody is with proving who they are. The store's build asks for no bank account.
 * `wasSent`: the proofs have been handed in during this visit.
 */
export function kycStateOf(user: UserData, fromStore: boolean, wasSent: boolean): KycState {
  const email: KycProofStatus = user.email_verified ? 'verified' : 'missing';
  const pan = panStatusOf(user);
  const bank = known[user.beneficiary_status ?? ''] ?? 'missing';
  const asked = fromStore ? [email, pan] : [email, pan, bank];

  const hasPan = user.pan_status === 'Verified' || !!user.pan_number;
  const isAdded = !!user.email_verified && hasPan && (fromStore || isIn(bank));
  const isRejected = asked.includes('rejected');
  const onlyRejected = isRejected && !asked.includes('missing');

  const waits = !!user.pan_status && pan !== 'verified' && !!user.pan_number;
  const isWaiting = waits && (fromStore || user.beneficiary_status === 'Hold');
  const wasJustSent = wasSent && (fromStore || bank !== 'verified');
  const isVerified = asked.every((status) => status === 'verified');
  return {
    email,
    pan,
    bank,
    todo: onlyRejected ? 'correct' : isAdded ? undefined : 'add',
    canPress: asked.every(isIn),
    isVerified,
    isSubmitted: !isRejected && !isVerified && (isWaiting || wasJustSent),
  };
}
