import { isPlaystoreBuild } from '../../../core/config';
import type { ProofStatus, UserData } from '../../../core/records/user';

export type Review = 'Verified' | 'Rejected' | 'In-review';

/** How far the check of a proof that was handed in is. */
export function getReviewStatus(status?: ProofStatus): Review | undefined {
  if (!status || status === 'Hold') return 'In-review';
  return status === 'Verified' || status === 'Rejected' ? status : undefined;
}

/** Whether the proofs are done as the profile tells it, where an unverified mail address will do. */
export function isKycComplete(user: UserData, isStoreBuild = isPlaystoreBuild): boolean {
  const lastStatus = isStoreBuild ? user.aadhar_status : user.beneficiary_status;
  return (
    (user.email_verified === true || !!user.email) &&
    user.pan_status === 'Verified' &&
    lastStatus === 'Verified'
  );
}

/** Some numbers are stored whole, of others only the last four digits are known. */
export function maskAadhaarNumber(number = ''): string {
  if (!number) return '**** **** ****';
  return `**** **** ${number.length === 12 ? number.slice(-4) : number.slice(0, 4)}`;
}
