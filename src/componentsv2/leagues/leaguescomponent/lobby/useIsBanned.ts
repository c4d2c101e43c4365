import { useEffect, useState } from 'react';

import { fetchHostedFile } from '../../../../api/http/client';
import { BANNED_USERS_FILE } from '../../../../core/endpoints';
import { retryWithBackoff } from '../../../../core/retryWithBackoff';
import { useServerNow } from '../../../../ui/useServerNow';
import { type BannedUsers, isBanned } from './feed';

/** Whoever breaks the rules of the lobbies may not write there for a while. Nobody else looks at the list. */
export function useIsBanned(userId: number): boolean {
  const [users, setUsers] = useState<BannedUsers>();
  useEffect(
    () =>
      retryWithBackoff(async (isWanted) => {
        const file = await fetchHostedFile<BannedUsers>(BANNED_USERS_FILE);
        if (file && isWanted()) setUsers(file);
        return !!file;
      }),
    [],
  );
  return isBanned(users, userId, useServerNow());
}
