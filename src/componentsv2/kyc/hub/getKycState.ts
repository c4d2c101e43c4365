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

const statuses: Record<string, KycProofStatus> = {
  Rejected: 'rejected',
  Verified: 'verified',
  Hold: 'pending',
};

function getPanStatus({ pan_status, pan_number }: UserData): KycProofStatus {
  if (pan_status) return statuses[pan_status] ?? 'missing';
  return pan_number ? 'pending' : 'missing';
}

const isPendingOrVerified = (status: KycProofStatus): boolean =>
  status === 'pending' || status === 'verified';

/**
 * How far somebody is with proving who they are. The store's build asks for no bank account.
 * `wasSent`: the proofs have been handed in during this visit.
 */
export function getKycState(user: UserData, isForPlayStore: boolean, wasSent: boolean): KycState {
  const email: KycProofStatus = user.email_verified ? 'verified' : 'missing';
  const pan = getPanStatus(user);
  const bank = statuses[user.beneficiary_status ?? ''] ?? 'missing';
  const required = isForPlayStore ? [email, pan] : [email, pan, bank];

  const hasPan = user.pan_status === 'Verified' || !!user.pan_number;
  const isAdded = !!user.email_verified && hasPan && (isForPlayStore || isPendingOrVerified(bank));
  const isRejected = required.includes('rejected');
  const onlyRejected = isRejected && !required.includes('missing');

  const isPanWaiting = !!user.pan_status && pan !== 'verified' && !!user.pan_number;
  const isWaiting = isPanWaiting && (isForPlayStore || user.beneficiary_status === 'Hold');
  const wasJustSent = wasSent && (isForPlayStore || bank !== 'verified');
  const isVerified = required.every((status) => status === 'verified');
  return {
    email,
    pan,
    bank,
    todo: onlyRejected ? 'correct' : isAdded ? undefined : 'add',
    canPress: required.every(isPendingOrVerified),
    isVerified,
    isSubmitted: !isRejected && !isVerified && (isWaiting || wasJustSent),
  };
}
