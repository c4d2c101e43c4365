import { VERIFY_UPI } from '../core/endpoints';
import { post, shapes } from './http/request';

interface UpiHolder {
  name_at_bank: string;
  /** The address as the bank writes it. */
  vpa: string;
}

export type UpiCheckResult =
  { success: true; data: UpiHolder } | { success: false; message: string };

/** Asks the bank whose a UPI address is. */
export async function verifyUpi(vpa: string): Promise<UpiCheckResult> {
  const answer = await post<{ data?: UpiHolder }>(VERIFY_UPI, { vpa }, { shape: shapes.bare });
  if (!answer.ok) return { success: false, message: 'The UPI ID does not exist. Please check' };
  const holder = answer.data?.data;
  return holder
    ? { success: true, data: holder }
    : { success: false, message: 'Unable to process your request.' };
}
