import { useEffect, useEffectEvent, useRef, useState } from 'react';

import type { Actions } from '../../../api';
import type { RivalListEntry } from '../../../core/records/social';
import { store } from '../../../core/store';
import { useIsFocused } from '../../../shell/NavigationService';
import { useEnsureLoaded } from '../../../ui/useEnsureLoaded';

const PAGE_SIZE = 50;
const getSocialState = () => store.getState().socialReducer;

/**
 * Loads the user's rivals into the store, the first page at once. The next one is asked for only when the
 * one before has come, and again when it got lost.
 */
export function useRivalPages(actions: Pick<Actions, 'getAllFriendsList'>) {
  const [step, setStep] = useState<'first' | 'more' | 'none'>('first');
  const isLoading = useRef(false);
  /** The list as it was loaded here: other screens put theirs in its place. */
  const loadedList = useRef<readonly RivalListEntry[]>(undefined);
  const isFocused = useIsFocused();

  const load = (oldList: RivalListEntry[] | false) => {
    if (isLoading.current) return;
    isLoading.current = true;
    const offset = oldList ? oldList.length : 0;
    void actions.getAllFriendsList({ offset, limit: PAGE_SIZE, oldList }, (list) => {
      if (list) loadedList.current = getSocialState().allFriendsList;
      isLoading.current = false;
      // Nobody is told that he has no rivals before the servers say so.
      setStep(loadedList.current ? 'none' : 'first');
    });
  };
  const loadOnFocus = useEffectEvent(() => {
    // Whoever comes back may have a new rival. In a longer list he keeps his place.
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
