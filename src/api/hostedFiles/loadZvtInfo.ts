import { ZVT_INFO_FILE } from '../../core/endpoints';
import type { ZvtInfo } from '../../core/records/user';
import { fetchHostedFile } from '../http/client';

/** Loads the explanation of the season's tokens. Returns an empty object if that fails. */
export const loadZvtInfo = async (): Promise<ZvtInfo> =>
  (await fetchHostedFile<ZvtInfo>(ZVT_INFO_FILE)) ?? {};
