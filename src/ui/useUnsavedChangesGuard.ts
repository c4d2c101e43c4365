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
  const [leadOn, setLeadOn] = useState<() => void>();

  const ask = useEffectEvent((way: () => void) => setLeadOn(() => way));
  useEffect(() => {
    if (key !== undefined && isUnsaved) return setLeavePrompt(key, (way) => ask(way));
  }, [key, isUnsaved]);

  return {
    isPromptShown: leadOn !== undefined,
    goBack: () => {
      if (isUnsaved) setLeadOn(() => () => navigation?.goBack());
      else navigation?.goBack();
    },
    stay: () => setLeadOn(undefined),
    leave: () => {
      setLeadOn(undefined);
      leadOn?.();
    },
  };
}
