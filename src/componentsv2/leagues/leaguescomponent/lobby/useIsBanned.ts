import { useEffect, useState } from 'react';

import { hostedFile } from '../../../../api/http/client';
import { askAgain } from '../../../../core/askAgain';
import { BANNED_USERS_FILE } from '../../../../core/endpoints';
import { useServerNow } from '../../../../ui/useServerNow';
import { type BannedUsers, isBanned } from './feed';

/** Whoever breaks the rules of the lobbies may not write there for a while. Nobody else looks at the list. */
export function useIsBanned(userId: number): boolean {
  const [users, setUsers] = useState<BannedUsers>();
  useEffect(
    () =>
      askAgain(async (isWanted) => {
        const file = await hostedFile<BannedUsers>(BANNED_USERS_FILE);
        if (file && isWanted()) setUsers(file);
        return !!file;
      }),
    [],
  );
  return isBanned(users, userId, useServerNow());
}
