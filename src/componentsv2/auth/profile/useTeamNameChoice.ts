import { useEffect, useEffectEvent, useReducer } from 'react';

import type { Actions } from '../../../api';
import { asksAtEnd, chooseTeamName, noName } from './teamNameChoice';

/** The user has stopped typing. */
const PAUSE = 500;

/** The name as it is typed, with the server asked whether it is free. */
export function useTeamNameChoice(checkTeamName: Actions['checkTeamName']) {
  const [choice, send] = useReducer(chooseTeamName, noName);
  const { toCheck } = choice;

  const ask = (text: string) =>
    void checkTeamName(text, (response) =>
      send({ type: 'answer', text, suggestions: response?.suggestions }),
    );
  const askAfterPause = useEffectEvent((text: string) => {
    send({ type: 'ask' });
    ask(text);
  });
  useEffect(() => {
    if (toCheck === undefined) return;
    const timer = setTimeout(() => askAfterPause(toCheck), PAUSE);
    return () => clearTimeout(timer);
  }, [toCheck]);

  return {
    choice,
    ask,
    change: (text: string, _name: string, isRefused: boolean) =>
      send({ type: 'change', text, isRefused }),
    endEditing: (text: string, _name: string, isRefused: boolean) => {
      send({ type: 'endEditing', text, isRefused });
      if (asksAtEnd(choice, isRefused)) ask(text);
    },
    pick: (suggestion: string) => send({ type: 'pick', suggestion }),
  };
}
