import { fetchHostedFile } from '../../../../api/http/client';
import { BANNED_USERS_FILE } from '../../../../core/endpoints';
import { useLoad } from '../../../../ui/hooks/useLoad';
import { useServerNow } from '../../../../ui/hooks/useServerNow';
import { type BannedUsers, isBanned } from './feed';

/** True if the user may not write in lobbies for some days. Only the app enforces this list. */
export function useIsBanned(userId: number): boolean {
  const load = () => fetchHostedFile<BannedUsers>(BANNED_USERS_FILE);
  const { data: users } = useLoad(load, { refetchOnFocus: false });
  return isBanned(users, userId, useServerNow());
}
