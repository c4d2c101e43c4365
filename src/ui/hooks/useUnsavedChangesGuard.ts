import { useContext, useEffect, useEffectEvent, useState } from 'react';

import { NavigationContext, setLeavePrompt } from '../../shell/NavigationService';

/**
 * Asks for confirmation before unsaved changes are lost, whether by the back button, a link or a
 * notification.
 *
 *     const guard = useUnsavedChangesGuard(isChanged);
 *     <Screen onBack={guard.goBack}>
 *     <UnsavedAlert guard={guard} />
 *
 * Navigation by the screen itself, such as after saving, needs no confirmation.
 */
export function useUnsavedChangesGuard(isUnsaved: boolean) {
  const navigation = useContext(NavigationContext);
  const key = navigation?.state.key;
  const [pendingNavigation, setPendingNavigation] = useState<() => void>();

  const showPrompt = useEffectEvent((navigate: () => void) => setPendingNavigation(() => navigate));
  useEffect(() => {
    if (key !== undefined && isUnsaved)
      return setLeavePrompt(key, (navigate) => showPrompt(navigate));
  }, [key, isUnsaved]);

  return {
    isPromptShown: pendingNavigation !== undefined,
    goBack: () => {
      if (isUnsaved) setPendingNavigation(() => () => navigation?.goBack());
      else navigation?.goBack();
    },
    stay: () => setPendingNavigation(undefined),
    leave: () => {
      setPendingNavigation(undefined);
      pendingNavigation?.();
    },
  };
}
