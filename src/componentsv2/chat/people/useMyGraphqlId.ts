import { useEffect } from 'react';
import { useSelector } from 'react-redux';

import { actions } from '../../../api';
import type { RootState } from '../../../core/store';

/** The id under which the chat knows the user, asked for where nobody has done so yet. */
export function useMyGraphqlId(): string {
  const userId = useSelector(({ userReducer }: RootState) => userReducer.userData.id);
  const known = useSelector(({ socialReducer }: RootState) => socialReducer.myGraphqlId);
  useEffect(() => {
    if (known || userId === undefined) return;
    import('../../../api/chat/users')
      .then(({ getChatUserId }) => getChatUserId(userId))
      .then((id) => id && actions.storeMyGraphqlId(id))
      .catch(() => {});
  }, [known, userId]);
  return known;
}
