import { useEffect, useEffectEvent, useReducer } from 'react';

import type { Actions } from '../../../api';
import { initialChoice, shouldCheckOnBlur, teamNameReducer } from './teamNameReducer';

/** In ms. */
const TYPING_DELAY = 500;

/** Checks after a pause in typing whether the name is available. */
export function useTeamNameChoice(checkTeamName: Actions['checkTeamName']) {
  const [choice, dispatch] = useReducer(teamNameReducer, initialChoice);
  const { toCheck } = choice;

  const check = (text: string) =>
    void checkTeamName(text, (response) =>
      dispatch({ type: 'response', text, suggestions: response?.suggestions }),
    );
  const checkAfterPause = useEffectEvent((text: string) => {
    dispatch({ type: 'check' });
    check(text);
  });
  useEffect(() => {
    if (toCheck === undefined) return;
    const timer = setTimeout(() => checkAfterPause(toCheck), TYPING_DELAY);
    return () => clearTimeout(timer);
  }, [toCheck]);

  return {
    choice,
    check,
    change: (text: string, _name: string, isInvalid: boolean) =>
      dispatch({ type: 'change', text, isInvalid }),
    endEditing: (text: string, _name: string, isInvalid: boolean) => {
      dispatch({ type: 'endEditing', text, isInvalid });
      if (shouldCheckOnBlur(choice, isInvalid)) check(text);
    },
    pick: (suggestion: string) => dispatch({ type: 'pick', suggestion }),
  };
}
