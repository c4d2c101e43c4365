import { useEffect, useEffectEvent, useRef, useState } from 'react';

import type { Actions } from '../../../api';
import { retryWithBackoff } from '../../../core/async/retryWithBackoff';
import type { League } from '../../../core/records/league';

const MIN_LENGTH = 8;

/** Looks up the league while the user types its code. Ignores responses to earlier codes. */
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
      // The request has failed, so the code may be valid.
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
    // Until the code is complete again, the last league stays visible.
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
