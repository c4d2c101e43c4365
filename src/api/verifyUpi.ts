import { VERIFY_UPI } from '../core/endpoints';
import { post, requestConfigs } from './http/request';
import { isRefusal } from './payments/lostResponses';

interface UpiHolder {
  name_at_bank: string;
  /** The UPI ID as the bank writes it. */
  vpa: string;
}

export type UpiCheckResult =
  { success: true; data: UpiHolder } | { success: false; message: string };

/** Checks whether a UPI ID exists, and to whom it belongs. */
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
  // Without a refusal, the UPI ID may be right.
  const message = isRefusal(response)
    ? 'The UPI ID does not exist. Please check'
    : 'Unable to process your request.';
  return { success: false, message };
}
