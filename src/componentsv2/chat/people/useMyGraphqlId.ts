import { useSelector } from 'react-redux';

import { actions } from '../../../api';
import { type RootState, store } from '../../../core/store';
import { useEnsureLoaded } from '../../../ui/hooks/useEnsureLoaded';

/** Returns the user's id on the chat server, and loads it if it is missing. Empty until loaded. */
export function useMyGraphqlId(): string {
  const userId = useSelector(({ userReducer }: RootState) => userReducer.userData.id);
  const graphqlId = useSelector(({ socialReducer }: RootState) => socialReducer.myGraphqlId);
  useEnsureLoaded(!!graphqlId || userId === undefined, async () => {
    const { getChatUserId } = await import('../../../api/chat/users');
    const id = userId !== undefined && (await getChatUserId(userId));
    // Another user may have signed in since then.
    if (id && userId === store.getState().userReducer.userData.id) actions.storeMyGraphqlId(id);
  });
  return graphqlId;
}
