import { useEffect, useEffectEvent, useRef, useState } from 'react';

import type { Id } from '../../../../core/records/id';
import type { TossDetails } from '../../../../core/records/match';
import { getAsyncStorageItem, storeData } from '../../../../core/storage/storage';
import { store } from '../../../../core/store';

const STORAGE_KEY = 'tool_tip';
const HINT_DURATION = 5000;

type Flags = Record<string, boolean | null | undefined>;

async function readFlags(): Promise<Flags> {
  const stored = await getAsyncStorageItem<{ value: Flags | null }>(STORAGE_KEY);
  return stored?.value ?? {};
}

/**
 * Shows once per match who won the toss. The stored flag is true while the hint is shown, and false
 * afterwards.
 */
export function useTossHint(matchId: Id, knownToss?: TossDetails | null) {
  const [isShown, setShown] = useState(false);
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined);
  const storeFlag = async (flag: boolean) =>
    storeData(STORAGE_KEY, JSON.stringify({ value: { ...(await readFlags()), [matchId]: flag } }));

  const endTossHint = () => {
    clearTimeout(timer.current);
    setShown(false);
    void storeFlag(false);
  };
  const endOnUnmount = useEffectEvent(() => {
    if (isShown) void storeFlag(false);
  });
  useEffect(
    () => () => {
      clearTimeout(timer.current);
      endOnUnmount();
    },
    [],
  );

  const showTossData = async () => {
    const { matchDetails } = store.getState().leaguesReducer.matchData[matchId] ?? {};
    if (!knownToss && !matchDetails?.tossDetails) return;
    if (isShown || (await readFlags())[matchId] === false) return;
    setShown(true);
    timer.current = setTimeout(endTossHint, HINT_DURATION);
    await storeFlag(true);
  };

  return { isTossShown: isShown, showTossData };
}
