import { useEffect, useEffectEvent, useRef, useState } from 'react';

import type { Actions } from '../../../api';
import { store } from '../../../core/store';

const PAGE = 50;

/**
 * Loads the user's rivals into the store, the first page at once. The next one is asked for only when the
 * one before has come, and again when it got lost.
 */
export function useRivalPages(actions: Pick<Actions, 'getAllFriendsList'>) {
  const [step, setStep] = useState<'first' | 'more' | 'none'>('first');
  const isAsking = useRef(false);
  const hasFirst = useRef(false);

  const ask = () => {
    if (isAsking.current) return;
    isAsking.current = true;
    setStep(hasFirst.current ? 'more' : 'first');
    // Fewer than came, if some have been removed since.
    const known = hasFirst.current && store.getState().socialReducer.allFriendsList;
    const offset = known ? known.length : 0;
    void actions.getAllFriendsList(undefined, false, false, offset, PAGE, known, (list) => {
      if (Array.isArray(list)) hasFirst.current = true;
      isAsking.current = false;
      setStep('none');
    });
  };
  const begin = useEffectEvent(ask);
  useEffect(() => begin(), []);

  const loadMore = () => {
    if (!hasFirst.current || store.getState().socialReducer.ScrollCompleted) ask();
  };
  return { step, loadMore };
}
