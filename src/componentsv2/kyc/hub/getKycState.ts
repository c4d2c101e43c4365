import type { UserData } from '../../../core/records/user';

export type KycProofStatus = 'verified' | 'rejected' | 'pending' | 'missing';

interface KycState {
  email: KycProofStatus;
  pan: KycProofStatus;
  bank: KycProofStatus;
  /** What the user has to do before the proofs can be checked. */
  todo?: 'add' | 'correct';
  canPress: boolean;
  isVerified: boolean;
  /** True while the proofs are being checked. */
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
 * The Play Store build does not require a bank account. `wasSent` is true if the user has submitted
 * the proofs since the screen got focus.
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
