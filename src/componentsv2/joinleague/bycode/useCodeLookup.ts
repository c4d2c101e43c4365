import { useEffect, useEffectEvent, useRef, useState } from 'react';

import type { Actions } from '../../../api';
import type { League } from '../../../core/records/league';
import { retryWithBackoff } from '../../../core/retryWithBackoff';

const MIN_LENGTH = 8;

/** What is typed, and the league that it stands for. Only the answer to the last question counts. */
export function useCodeLookup(initialCode: string, { getLeagueByCode }: Actions) {
  const [code, setCode] = useState(initialCode);
  const [isChecking, setChecking] = useState(!!initialCode);
  const [isValid, setValid] = useState(false);
  const [league, setLeague] = useState<League>();
  const stopLookup = useRef(() => {});

  const startLookup = (text: string) => {
    const lookUp = async (isActive: () => boolean) => {
      let response: League | null | undefined;
      await getLeagueByCode('cricket', text.trim(), (found) => (response = found), true);
      // Without an answer nobody can call the code wrong.
      if (response === undefined) return false;
      if (!isActive()) return true;
      setLeague(response ?? undefined);
      setValid(!!response);
      setChecking(false);
      return true;
    };
    stopLookup.current = retryWithBackoff(lookUp, { first: 5000 });
  };
  const lookUpInitialCode = useEffectEvent(() => initialCode && startLookup(initialCode));
  useEffect(() => {
    lookUpInitialCode();
    return () => stopLookup.current();
  }, []);

  const changeCode = (text: string, _name: string, isError: boolean) => {
    stopLookup.current();
    setCode(text);
    setValid(false);
    setChecking(!isError);
    // Else the last league stays in sight while its code is being corrected.
    if (!isError) startLookup(text);
  };

  const inputError =
    code.trim().length < MIN_LENGTH ? 'Enter minimum 8 characters' : 'Enter valid code';
  return {
    code,
    changeCode,
    league,
    isChecking,
    isValid,
    inputError: code && !isValid && !isChecking ? inputError : undefined,
  };
}
