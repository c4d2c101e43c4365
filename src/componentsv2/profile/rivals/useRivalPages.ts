import { useEffect, useEffectEvent, useRef, useState } from 'react';

import type { Actions } from '../../../api';
import type { RivalListEntry } from '../../../core/records/social';
import { store } from '../../../core/store';
import { useIsFocused } from '../../../shell/NavigationService';
import { useEnsureLoaded } from '../../../ui/useEnsureLoaded';

const PAGE = 50;
const held = () => store.getState().socialReducer;

/**
 * Loads the user's rivals into the store, the first page at once. The next one is asked for only when the
 * one before has come, and again when it got lost.
 */
export function useRivalPages(actions: Pick<Actions, 'getAllFriendsList'>) {
  const [step, setStep] = useState<'first' | 'more' | 'none'>('first');
  const isAsking = useRef(false);
  /** The list as it was loaded here: other screens put theirs in its place. */
  const own = useRef<readonly RivalListEntry[]>(undefined);
  const isFocused = useIsFocused();

  const ask = (known: RivalListEntry[] | false) => {
    if (isAsking.current) return;
    isAsking.current = true;
    const offset = known ? known.length : 0;
    void actions.getAllFriendsList({ offset, limit: PAGE, oldList: known }, (list) => {
      if (list) own.current = held().allFriendsList;
      isAsking.current = false;
      // Nobody is told that he has no rivals before the servers say so.
      setStep(own.current ? 'none' : 'first');
    });
  };
  const begin = useEffectEvent(() => {
    // Whoever comes back may have a new rival. In a longer list he keeps his place.
    if (held().allFriendsList !== own.current || own.current.length < PAGE) ask(false);
  });
  useEffect(() => {
    if (isFocused) begin();
  }, [isFocused]);
  useEnsureLoaded(step !== 'first', () => ask(false), true);

  const loadMore = () => {
    const { ScrollCompleted: mayFollow, allFriendsList } = held();
    if (own.current && !mayFollow) return;
    setStep(own.current ? 'more' : 'first');
    ask(!!own.current && allFriendsList);
  };
  return { step, loadMore };
}
