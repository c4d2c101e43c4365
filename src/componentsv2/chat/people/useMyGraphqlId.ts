import { useEffect } from 'react';
import { useSelector } from 'react-redux';

import { actions } from '../../../api';
import { retryWithBackoff } from '../../../core/retryWithBackoff';
import type { RootState } from '../../../core/store';

/** The id under which the chat knows the user, asked for where nobody has done so yet. */
export function useMyGraphqlId(): string {
  const userId = useSelector(({ userReducer }: RootState) => userReducer.userData.id);
  const known = useSelector(({ socialReducer }: RootState) => socialReducer.myGraphqlId);
  useEffect(() => {
    if (known || userId === undefined) return;
    return retryWithBackoff(async (isWanted) => {
      const { getChatUserId } = await import('../../../api/chat/users');
      const id = await getChatUserId(userId);
      if (id && isWanted()) actions.storeMyGraphqlId(id);
      return !!id;
    });
  }, [known, userId]);
  return known;
}
