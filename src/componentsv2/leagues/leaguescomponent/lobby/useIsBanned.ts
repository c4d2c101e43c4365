import { fetchHostedFile } from '../../../../api/http/client';
import { BANNED_USERS_FILE } from '../../../../core/endpoints';
import { useLoad } from '../../../../ui/useLoad';
import { useServerNow } from '../../../../ui/useServerNow';
import { type BannedUsers, isBanned } from './feed';

/** Whoever breaks the rules of the lobbies may not write there for a while. Nobody else looks at the list. */
export function useIsBanned(userId: number): boolean {
  const load = () => fetchHostedFile<BannedUsers>(BANNED_USERS_FILE);
  const { data: users } = useLoad(load, { refetchOnFocus: false });
  return isBanned(users, userId, useServerNow());
}
