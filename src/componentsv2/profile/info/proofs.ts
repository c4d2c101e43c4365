import { isPlaystoreBuild } from '../../../core/config';
import type { ProofStatus, UserData } from '../../../core/records/user';

export type Review = 'Verified' | 'Rejected' | 'In-review';

/** Returns undefined if the status is unknown. */
export function getReviewStatus(status?: ProofStatus): Review | undefined {
  if (!status || status === 'Hold') return 'In-review';
  return status === 'Verified' || status === 'Rejected' ? status : undefined;
}

/** An unverified email address is enough here. */
export function isKycComplete(user: UserData, isStoreBuild = isPlaystoreBuild): boolean {
  const lastStatus = isStoreBuild ? user.aadhar_status : user.beneficiary_status;
  return (
    (user.email_verified === true || !!user.email) &&
    user.pan_status === 'Verified' &&
    lastStatus === 'Verified'
  );
}

/** Some stored numbers are complete, others contain only the last four digits. */
export function maskAadhaarNumber(number = ''): string {
  if (!number) return '**** **** ****';
  return `**** **** ${number.length === 12 ? number.slice(-4) : number.slice(0, 4)}`;
}
