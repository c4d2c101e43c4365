import { useEffect, useEffectEvent, useReducer } from 'react';

import type { Actions } from '../../../api';
import { asksAtEnd, chooseTeamName, noName } from './teamNameChoice';

/** The user has stopped typing. */
const PAUSE = 500;

/** The name as it is typed, with the server asked whether it is free. */
export function useTeamNameChoice(checkTeamName: Actions['checkTeamName']) {
  const [choice, send] = useReducer(chooseTeamName, noName);
  const { toCheck } = choice;

  /** Answers whether the name is free, as far as anybody can tell. */
  const ask = async (text: string): Promise<boolean> => {
    let isFree = false;
    await checkTeamName(text, (answer) => {
      isFree = !answer?.suggestions?.length;
      send({ type: 'answer', text, suggestions: answer?.suggestions });
    });
    return isFree;
  };
  const askAfterPause = useEffectEvent((text: string) => {
    send({ type: 'ask' });
    void ask(text);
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
      if (asksAtEnd(choice, isRefused)) void ask(text);
    },
    pick: (suggestion: string) => send({ type: 'pick', suggestion }),
  };
}
