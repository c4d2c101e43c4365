import { useEffect, useEffectEvent, useRef, useState } from 'react';

import type { Actions } from '../../../api';
import { store } from '../../../core/store';
import { useEnsureLoaded } from '../../../ui/hooks/useEnsureLoaded';
import { useNameSearch } from '../../../ui/hooks/useNameSearch';

const PAGE_SIZE = 50;

type RivalActions = Pick<Actions, 'getAllFriendsList' | 'searchFriends'>;

/** Returns true if loaded. */
function loadRivals(offset: number, { getAllFriendsList }: RivalActions): Promise<boolean> {
  const oldList = offset > 0 && store.getState().socialReducer.allFriendsList;
  return getAllFriendsList({ offset, limit: PAGE_SIZE, oldList });
}

/** Loads the user's rivals into the Redux store: page by page, or those that match a search. */
export function useRivals(actions: RivalActions) {
  const [isLoaded, setLoaded] = useState(false);
  const searchedName = useRef('');
  const { text, onChangeText, isInvalid, hasFailed, reload } = useNameSearch((name) => {
    searchedName.current = name;
    return name
      ? actions.searchFriends(name, { offset: 0, limit: PAGE_SIZE, oldList: false })
      : loadRivals(0, actions);
  });
  const start = useEffectEvent(() => reload().finally(() => setLoaded(true)));
  useEffect(() => void start(), []);
  useEnsureLoaded(!hasFailed, reload, true);

  const loadMore = async () => {
    const { ScrollCompleted: hasMore, allFriendsList } = store.getState().socialReducer;
    if (!hasMore || text) return;
    await loadRivals(allFriendsList.length, actions);
    // The page has replaced the results of a search that started after its request.
    if (searchedName.current) await reload();
  };
  return {
    searched: text,
    isRefused: isInvalid,
    isLoaded,
    hasFailed,
    search: onChangeText,
    loadMore,
    refresh: reload,
  };
}
