import { ZVT_INFO_FILE } from '../core/endpoints';
import type { ZvtInfo } from '../core/records/user';
import { fetchHostedFile } from './http/client';

/** What the operator tells about the season's tokens; an empty record when it cannot be had. */
export const loadZvtInfo = async (): Promise<ZvtInfo> =>
  (await fetchHostedFile<ZvtInfo>(ZVT_INFO_FILE)) ?? {};
