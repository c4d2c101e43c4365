import { useEffect, useEffectEvent, useState } from 'react';
import { useSelector } from 'react-redux';

import { actions } from '../../api';
import type { UserData } from '../../core/records/user';
import { store, type RootState } from '../../core/store';
import { useEnsureLoaded } from '../../ui/useEnsureLoaded';
import { useWhenFocused } from '../../ui/useWhenFocused';

/**
 * For screens that ask who somebody is: right after a start nobody may know that he has told already. Says
 * whether his profile is there, and calls `onLate` with one that has come after the screen.
 */
export function useWaitForProfile(onLate: (user: UserData) => void): boolean {
  const isLoaded = useSelector((state: RootState) => state.userReducer.userProfileLoaded);
  const [wasMissing] = useState(!isLoaded);
  const whenFocused = useWhenFocused();
  useEnsureLoaded(isLoaded, () => actions.getProfile());

  const notifyLate = useEffectEvent(() => {
    if (wasMissing) whenFocused(() => onLate(store.getState().userReducer.userData));
  });
  useEffect(() => {
    if (isLoaded) notifyLate();
  }, [isLoaded]);
  return isLoaded;
}
