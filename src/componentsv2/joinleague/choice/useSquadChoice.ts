import { useState } from 'react';

import type { Id } from '../../../core/records/id';
import type { League } from '../../../core/records/league';
import type { Squad } from '../../../core/records/squad';
import {
  getChosenIds,
  getSelectableIds,
  includesId,
  isSingleEntry,
  limitToPlacesLeft,
  toggleSquad,
} from './squadChoice';

/** `isFresh` is true once the league has been reloaded, with the squads that are in it now. */
export function useSquadChoice(league: League, squads: readonly Squad[], isFresh: boolean) {
  const [picked, setPicked] = useState<readonly Id[]>();
  const [justJoined, setJustJoined] = useState<readonly Id[]>([]);
  const selectable = getSelectableIds(league, squads);
  const chosen = getChosenIds(picked, selectable, justJoined);
  // The user has seen the preselected squad, so only the user may replace it.
  if (isFresh && !picked && chosen.length > 0) setPicked(chosen);

  const all = limitToPlacesLeft(league, selectable);
  const isAllChosen = chosen.length > 0 && chosen.length >= all.length;
  const isSingle = isSingleEntry(league) || all.length === 1;
  return {
    chosen,
    isAllChosen,
    /** True if no squad is selected, but some could join. */
    hasToChoose: chosen.length === 0 && selectable.length > 0,
    setChosen: (next: readonly Id[]) => setPicked(next),
    /** Returns the selection after a tap on the squad, without storing it. */
    withToggled: (id: Id) => toggleSquad(chosen, id, isSingle),
    withAllToggled: () => (isAllChosen ? [] : all),
    /** If no other squads are selected, the next one is preselected. */
    removeJoined: (joined: readonly Id[]) => {
      const remaining = chosen.filter((id) => !includesId(joined, id));
      setJustJoined(joined);
      setPicked(remaining.length > 0 ? remaining : undefined);
    },
  };
}
