import { useEffect, useEffectEvent, useRef, useState } from 'react';

import type { Actions } from '../../../api';
import type { League } from '../../../core/records/league';
import { retryWithBackoff } from '../../../core/retryWithBackoff';

const SHORTEST = 8;

/** What is typed, and the league that it stands for. Only the answer to the last question counts. */
export function useCodeLookup(given: string, { getLeagueByCode }: Actions) {
  const [code, setCode] = useState(given);
  const [isChecking, setChecking] = useState(!!given);
  const [isValid, setValid] = useState(false);
  const [league, setLeague] = useState<League>();
  const stopAsking = useRef(() => {});

  const ask = (text: string) => {
    const lookUp = async (isWanted: () => boolean) => {
      let response: League | null | undefined;
      await getLeagueByCode('cricket', text.trim(), (found) => (response = found), true);
      // Without an answer nobody can call the code wrong.
      if (response === undefined) return false;
      if (!isWanted()) return true;
      setLeague(response ?? undefined);
      setValid(!!response);
      setChecking(false);
      return true;
    };
    stopAsking.current = retryWithBackoff(lookUp, { first: 5000 });
  };
  const begin = useEffectEvent(() => given && ask(given));
  useEffect(() => {
    begin();
    return () => stopAsking.current();
  }, []);

  const type = (text: string, _name: string, isError: boolean) => {
    stopAsking.current();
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
