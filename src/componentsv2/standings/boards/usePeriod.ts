import { useEffect, useEffectEvent, useRef, useState } from 'react';

import type { Actions } from '../../../api';
import { sameId, type Id } from '../../../core/records/id';
import type { LeaderboardPeriod } from '../../../core/records/leaderboard';
import { useEnsureLoaded } from '../../../ui/useEnsureLoaded';

interface Choice {
  periods: readonly LeaderboardPeriod[];
  type: string;
  /** The period to begin with, if it is one of these; else it is the first. */
  opened?: Id;
  actions: Pick<Actions, 'getLeaderboardDataById'>;
}

/**
 * The period on show, and what chooses another one. The old one stays until the standings of the new
 * one have come, and an answer that comes later than the next choice changes nothing.
 */
export function usePeriod({ periods, type, opened, actions }: Choice) {
  const [chosen, setChosen] = useState(opened);
  const wanted = periods.find(({ id }) => sameId(id, chosen)) ?? periods[0];
  const [shown, setShown] = useState(wanted);
  const isMissing = !wanted?.leaderboardData;
  const hasNone = !shown?.leaderboardData;
  if (shown !== wanted && (hasNone || !isMissing)) setShown(wanted);

  const underway = useRef(new Set<Id>());
  const load = async (id: Id | undefined) => {
    if (id === undefined || underway.current.has(id)) return;
    underway.current.add(id);
    await actions.getLeaderboardDataById(id, type);
    underway.current.delete(id);
  };
  const choose = (id: Id | undefined) => {
    setChosen(id);
    void load(id);
  };

  // A new list of periods comes without their standings.
  const loadWanted = useEffectEvent(() => load(wanted?.id));
  useEffect(() => {
    if (isMissing) void loadWanted();
  }, [wanted?.id, isMissing]);
  useEnsureLoaded(!hasNone, () => load(wanted?.id));

  return [shown, choose] as const;
}
