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
  const loaded = useRef(0);

  const ask = () => {
    if (isAsking.current) return;
    isAsking.current = true;
    const offset = loaded.current;
    setStep(offset === 0 ? 'first' : 'more');
    const known = offset > 0 && store.getState().socialReducer.allFriendsList;
    void actions.getAllFriendsList(undefined, false, false, offset, PAGE, known, (list) => {
      if (Array.isArray(list)) loaded.current += PAGE;
      isAsking.current = false;
      setStep('none');
    });
  };
  const begin = useEffectEvent(ask);
  useEffect(() => begin(), []);

  const loadMore = () => {
    if (loaded.current === 0 || store.getState().socialReducer.ScrollCompleted) ask();
  };
  return { step, loadMore };
}
