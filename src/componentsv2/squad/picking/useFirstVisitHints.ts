import { useEffect, useEffectEvent, useState } from 'react';

import type { Id } from '../../../core/records/id';
import type { MatchData } from '../../../core/records/match';
import { appStorage, getAsyncStorageItem, storeData } from '../../../core/storage/storage';
import type { SquadStore } from '../selection/squadStore';

/**
 * "twelveFirst" explains the twelve players of impact squads once. "twelve" repeats it after a tap.
 */
type VisitHint = 'playerStats' | 'twelveFirst' | 'twelve';

interface Visit {
  matchId: Id;
  /** Undefined until the match and its players are loaded. No hints are shown before. */
  match?: MatchData;
  isEdit: boolean;
  hasSquads: boolean;
  /** The tour for new users has its own hints. */
  isTour: boolean;
  isStatsOpen: boolean;
}

const MAX_MATCHES = 3;
const STATS_HINT_DURATION = 5000;
const TWELVE_HINT_DURATION = 4500;

const readShownMatches = async () =>
  (await getAsyncStorageItem<Record<string, true>>('show12PlayerTooltip')) ?? {};

const countVisit = (key: string, count: number): Promise<void> =>
  storeData(key, JSON.stringify({ count }));

/**
 * Returns true on the first visit, and stores it. Later visits are counted for the hint in the
 * squad comparison.
 */
async function checkFirstVisit(key: string): Promise<boolean> {
  const isNew = (await appStorage.get(key)) === null;
  await (isNew ? countVisit(key, 1) : countVisit('tc_tooltip', 2));
  return isNew;
}

/** Shows hints to new users. Any change of the squad hides them, except for "twelveFirst". */
export function useFirstVisitHints(visit: Visit, squad: SquadStore) {
  const [hint, setHint] = useState<VisitHint>();

  const chooseHint = useEffectEvent(async (): Promise<VisitHint | undefined> => {
    const { matchId, match, isEdit, hasSquads, isTour } = visit;
    if (match?.impact_player_enabled && !isEdit && !hasSquads) {
      const shownMatches = await readShownMatches();
      if (!(matchId in shownMatches) && Object.keys(shownMatches).length < MAX_MATCHES)
        return 'twelveFirst';
    }
    if (isTour) return undefined;
    return (await checkFirstVisit('player_stats_tooltip')) ? 'playerStats' : undefined;
  });
  const isStatsOpen = useEffectEvent(() => visit.isStatsOpen);

  const isReady = visit.match !== undefined;
  useEffect(() => {
    if (!isReady) return;
    let timer: ReturnType<typeof setTimeout> | undefined;
    let isCancelled = false;
    void chooseHint().then((first) => {
      if (isCancelled) return;
      setHint(first);
      if (first !== 'playerStats') return;
      timer = setTimeout(() => {
        if (!isStatsOpen()) void checkFirstVisit('player_select_tooltip');
      }, STATS_HINT_DURATION);
    });
    return () => {
      isCancelled = true;
      clearTimeout(timer);
    };
  }, [isReady]);

  useEffect(() => {
    if (!hint || hint === 'twelveFirst') return;
    const end = () => setHint(undefined);
    const timer = setTimeout(end, hint === 'twelve' ? TWELVE_HINT_DURATION : STATS_HINT_DURATION);
    const unsubscribe = squad.subscribe(end);
    return () => {
      clearTimeout(timer);
      unsubscribe();
    };
  }, [hint, squad]);

  return {
    hint,
    endHint: () => setHint((shown) => (shown === 'twelveFirst' ? shown : undefined)),
    toggleTwelve: () => setHint((shown) => (shown?.startsWith('twelve') ? undefined : 'twelve')),
    /** Doesn't show the hint again for this match. */
    async closeTwelve() {
      setHint(undefined);
      const shownMatches = { ...(await readShownMatches()), [visit.matchId]: true };
      await storeData('show12PlayerTooltip', JSON.stringify(shownMatches));
    },
  };
}
