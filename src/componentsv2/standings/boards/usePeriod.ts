import { useEffect, useEffectEvent, useRef, useState } from 'react';

import type { Actions } from '../../../api';
import { sameId, type Id } from '../../../core/records/id';
import type { LeaderboardPeriod } from '../../../core/records/leaderboard';
import { useEnsureLoaded } from '../../../ui/hooks/useEnsureLoaded';

interface Options {
  periods: readonly LeaderboardPeriod[];
  type: string;
  /**
   * The initially selected period, if `periods` contains it. Otherwise, the first one is selected.
   */
  opened?: Id;
  actions: Pick<Actions, 'getLeaderboardDataById'>;
}

/**
 * Returns the visible period, and a function that selects another. The old period stays visible
 * until the standings of the new one are loaded. A response that arrives after the next selection
 * changes nothing.
 */
export function usePeriod({ periods, type, opened, actions }: Options) {
  const [selectedId, setSelectedId] = useState(opened);
  const selected = periods.find(({ id }) => sameId(id, selectedId)) ?? periods[0];
  const [shown, setShown] = useState(selected);
  const isSelectedMissing = !selected?.leaderboardData;
  const isShownMissing = !shown?.leaderboardData;
  if (shown !== selected && (isShownMissing || !isSelectedMissing)) setShown(selected);

  const loadingIds = useRef(new Set<Id>());
  const load = async (id: Id | undefined) => {
    if (id === undefined || loadingIds.current.has(id)) return;
    loadingIds.current.add(id);
    await actions.getLeaderboardDataById(id, type);
    loadingIds.current.delete(id);
  };
  const choose = (id: Id | undefined) => {
    setSelectedId(id);
    void load(id);
  };

  // A reloaded list of periods contains no standings.
  const loadSelected = useEffectEvent(() => load(selected?.id));
  useEffect(() => {
    if (isSelectedMissing) void loadSelected();
  }, [selected?.id, isSelectedMissing]);
  useEnsureLoaded(!isShownMissing, () => load(selected?.id));

  return [shown, choose] as const;
}
