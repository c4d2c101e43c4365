import { useContext, useEffect, useEffectEvent, useState } from 'react';

import { NavigationContext, setLeavePrompt } from '../shell/NavigationService';

/**
 * For a screen with work that can be lost: asks the same question whatever leads away from it, be it the
 * back button, a link or a message.
 *
 *     const leaving = useUnsavedChangesGuard(isChanged);
 *     <Screen onBack={leaving.goBack}>
 *     {leaving.isPromptShown && <AlertModal cancelAction={leaving.stay} confirmAction={leaving.leave} … />}
 *
 * The screen's own ways on, such as after saving, ask nothing.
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
