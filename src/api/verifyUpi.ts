import { VERIFY_UPI } from '../core/endpoints';
import { post, requestConfigs } from './http/request';
import { isRefusal } from './lostResponses';

interface UpiHolder {
  name_at_bank: string;
  /** The address as the bank writes it. */
  vpa: string;
}

export type UpiCheckResult =
  { success: true; data: UpiHolder } | { success: false; message: string };

/** Asks the bank whose a UPI address is. */
export async function verifyUpi(vpa: string): Promise<UpiCheckResult> {
  const response = await post<UpiHolder & { data?: UpiHolder }>(
    VERIFY_UPI,
    { vpa },
    { config: requestConfigs.bare },
  );
  const body = response.ok ? response.data : undefined;
  // Some servers wrap the holder in `data`, others don't.
  const holder = body?.data ?? (body?.name_at_bank ? body : undefined);
  if (holder) return { success: true, data: holder };
  // Where nobody could say anything about the address, it may well be right.
  const message = isRefusal(response)
    ? 'The UPI ID does not exist. Please check'
    : 'Unable to process your request.';
  return { success: false, message };
}
