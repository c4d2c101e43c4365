import { useEffect, useEffectEvent, useState } from 'react';
import { useSelector } from 'react-redux';

import { actions } from '../../api';
import type { UserData } from '../../core/records/user';
import { store, type RootState } from '../../core/store';
import { useEnsureLoaded } from '../../ui/hooks/useEnsureLoaded';
import { useWhenFocused } from '../../ui/hooks/useWhenFocused';

/**
 * Returns true once the profile is loaded. If that happens after the screen has opened, `onLate` is
 * called: the screen may no longer need to ask the user.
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
