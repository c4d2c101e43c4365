import { useEffect, useEffectEvent, useRef, useState } from 'react';

import type { Actions } from '../../../api';
import type { RivalListEntry } from '../../../core/records/social';
import { store } from '../../../core/store';
import { useIsFocused } from '../../../shell/NavigationService';
import { useEnsureLoaded } from '../../../ui/hooks/useEnsureLoaded';

const PAGE_SIZE = 50;
const getSocialState = () => store.getState().socialReducer;

/**
 * Loads the user's rivals into the Redux store, page by page. The next page is requested after the
 * last response, and again if it got none.
 */
export function useRivalPages(actions: Pick<Actions, 'getAllFriendsList'>) {
  const [step, setStep] = useState<'first' | 'more' | 'none'>('first');
  const isLoading = useRef(false);
  /** The list as loaded here. Other screens may replace the one in the Redux store. */
  const loadedList = useRef<readonly RivalListEntry[]>(undefined);
  const isFocused = useIsFocused();

  const load = (oldList: RivalListEntry[] | false) => {
    if (isLoading.current) return;
    isLoading.current = true;
    const offset = oldList ? oldList.length : 0;
    void actions.getAllFriendsList({ offset, limit: PAGE_SIZE, oldList }, (list) => {
      if (list) loadedList.current = getSocialState().allFriendsList;
      isLoading.current = false;
      // Until the server responds, the tab must not show that the user has no rivals.
      setStep(loadedList.current ? 'none' : 'first');
    });
  };
  const loadOnFocus = useEffectEvent(() => {
    // Reloads a single page, since the user may return with a new rival. Longer lists keep their
    // scroll position.
    if (
      getSocialState().allFriendsList !== loadedList.current ||
      loadedList.current.length < PAGE_SIZE
    )
      load(false);
  });
  useEffect(() => {
    if (isFocused) loadOnFocus();
  }, [isFocused]);
  useEnsureLoaded(step !== 'first', () => load(false), true);

  const loadMore = () => {
    const { ScrollCompleted: hasMore, allFriendsList } = getSocialState();
    if (loadedList.current && !hasMore) return;
    setStep(loadedList.current ? 'more' : 'first');
    load(!!loadedList.current && allFriendsList);
  };
  return { step, loadMore };
}
