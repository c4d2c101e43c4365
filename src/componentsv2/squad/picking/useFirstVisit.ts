import { useEffect, useEffectEvent, useState } from 'react';

import type { Id } from '../../../core/records/id';
import type { MatchData } from '../../../core/records/match';
import { appStorage, getAsyncStorageItem, storeData } from '../../../core/storage';
import type { SquadStore } from '../selection/squadStore';

/** How to see a player's statistics; that impact squads have twelve players, once and on request. */
type VisitHint = 'playerStats' | 'twelveFirst' | 'twelve';

interface Visit {
  matchId: Id;
  /** Nothing is told before its record and its players are there. */
  match?: MatchData;
  isEdit: boolean;
  hasSquads: boolean;
  /** The tour for new users has hints of its own. */
  isTour: boolean;
  isStatsOpen: boolean;
}

const MATCHES_TOLD = 3;
const STATS_HINT_TIME = 5000;
const TWELVE_HINT_TIME = 4500;

const matchesTold = async () =>
  (await getAsyncStorageItem<Record<string, true>>('show12PlayerTooltip')) ?? {};

const countVisit = (key: string, count: number): Promise<void> =>
  storeData(key, JSON.stringify({ count }));

/** Whether it is the first time, which is noted. Later times are counted for the squad comparison. */
async function isFirst(key: string): Promise<boolean> {
  const isNew = (await appStorage.get(key).catch(() => null)) === null;
  await (isNew ? countVisit(key, 1) : countVisit('tc_tooltip', 2));
  return isNew;
}

/** What the screen tells those who are new to it. Whatever they do next ends the hint. */
export function useFirstVisit(visit: Visit, squad: SquadStore) {
  const [hint, setHint] = useState<VisitHint>();

  const choose = useEffectEvent(async (): Promise<VisitHint | undefined> => {
    const { matchId, match, isEdit, hasSquads, isTour } = visit;
    if (match?.impact_player_enabled && !isEdit && !hasSquads) {
      const told = await matchesTold();
      if (!(matchId in told) && Object.keys(told).length < MATCHES_TOLD) return 'twelveFirst';
    }
    if (isTour) return undefined;
    return (await isFirst('player_stats_tooltip')) ? 'playerStats' : undefined;
  });
  const isStatsOpen = useEffectEvent(() => visit.isStatsOpen);

  const isReady = visit.match !== undefined;
  useEffect(() => {
    if (!isReady) return;
    let timer: ReturnType<typeof setTimeout> | undefined;
    let isGone = false;
    void choose().then((first) => {
      if (isGone) return;
      setHint(first);
      if (first !== 'playerStats') return;
      timer = setTimeout(() => {
        if (!isStatsOpen()) void isFirst('player_select_tooltip');
      }, STATS_HINT_TIME);
    });
    return () => {
      isGone = true;
      clearTimeout(timer);
    };
  }, [isReady]);

  useEffect(() => {
    if (!hint || hint === 'twelveFirst') return;
    const end = () => setHint(undefined);
    const timer = setTimeout(end, hint === 'twelve' ? TWELVE_HINT_TIME : STATS_HINT_TIME);
    const release = squad.subscribe(end);
    return () => {
      clearTimeout(timer);
      release();
    };
  }, [hint, squad]);

  return {
    hint,
    endHint: () => setHint((shown) => (shown === 'twelveFirst' ? shown : undefined)),
    toggleTwelve: () => setHint((shown) => (shown?.startsWith('twelve') ? undefined : 'twelve')),
    /** It is not told again for this match. */
    async closeTwelve() {
      setHint(undefined);
      const told = { ...(await matchesTold()), [visit.matchId]: true };
      await storeData('show12PlayerTooltip', JSON.stringify(told));
    },
  };
}
