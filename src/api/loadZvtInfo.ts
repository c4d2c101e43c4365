import { ZVT_INFO_FILE } from '../core/endpoints';
import type { ZvtInfo } from '../core/records/user';
import { outside } from './http/client';

/** What the operator tells about the season's tokens; an empty record when it cannot be had. */
export async function loadZvtInfo(): Promise<ZvtInfo> {
  const answer = await outside.get<ZvtInfo>(ZVT_INFO_FILE).catch(() => undefined);
  return answer?.data ?? {};
}
