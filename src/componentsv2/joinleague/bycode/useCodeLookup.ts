import { useEffect, useEffectEvent, useRef, useState } from 'react';

import type { Actions } from '../../../api';
import { growingPause } from '../../../core/growingPause';
import type { League } from '../../../core/records/league';

const SHORTEST = 8;
const FIRST_PAUSE = 5000;

/** What is typed, and the league that it stands for. Only the answer to the last question counts. */
export function useCodeLookup(given: string, { getLeagueByCode }: Actions) {
  const [code, setCode] = useState(given);
  const [isChecking, setChecking] = useState(!!given);
  const [isValid, setValid] = useState(false);
  const [league, setLeague] = useState<League>();
  const question = useRef(0);

  const ask = (text: string, failures = 1) => {
    const asked = question.current;
    const take = (answer?: League | null) => {
      if (question.current !== asked) return;
      // Without an answer nobody can call the code wrong.
      if (answer === undefined) {
        const again = () => question.current === asked && ask(text, failures + 1);
        setTimeout(again, growingPause(failures, FIRST_PAUSE));
        return;
      }
      setLeague(answer ?? undefined);
      setValid(!!answer);
      setChecking(false);
    };
    void getLeagueByCode('cricket', text.trim(), take, true);
  };
  const begin = useEffectEvent(() => given && ask(given));
  useEffect(() => {
    begin();
    return () => {
      question.current += 1;
    };
  }, []);

  const type = (text: string, _name: string, isError: boolean) => {
    question.current += 1;
    setCode(text);
    setValid(false);
    setChecking(!isError);
    // Else the last league stays in sight while its code is being corrected.
    if (!isError) ask(text);
  };

  const mistake = code.trim().length < SHORTEST ? 'Enter minimum 8 characters' : 'Enter valid code';
  return {
    code,
    type,
    league,
    isChecking,
    isValid,
    mistake: code && !isValid && !isChecking ? mistake : undefined,
  };
}
