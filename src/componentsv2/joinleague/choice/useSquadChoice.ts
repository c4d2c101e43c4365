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

/** With which squads the user enters the league. `isFresh` tells that it is known which are in it. */
export function useSquadChoice(league: League, squads: readonly Squad[], isFresh: boolean) {
  const [picked, setPicked] = useState<readonly Id[]>();
  const [justJoined, setJustJoined] = useState<readonly Id[]>([]);
  const selectable = getSelectableIds(league, squads);
  const chosen = getChosenIds(picked, selectable, justJoined);
  // Once somebody has read what enters, nothing else takes its place unasked.
  if (isFresh && !picked && chosen.length > 0) setPicked(chosen);

  const all = limitToPlacesLeft(league, selectable);
  const isAllChosen = chosen.length > 0 && chosen.length >= all.length;
  const isSingle = isSingleEntry(league) || all.length === 1;
  return {
    chosen,
    isAllChosen,
    /** There are squads, and the user has to say which. */
    hasToChoose: chosen.length === 0 && selectable.length > 0,
    setChosen: (next: readonly Id[]) => setPicked(next),
    /** The choice after a tap on a squad, or on "Select All". */
    withToggled: (id: Id) => toggleSquad(chosen, id, isSingle),
    withAllToggled: () => (isAllChosen ? [] : all),
    /** These are in the league now. Where no other was chosen meanwhile, the next one stands ready. */
    removeJoined: (joined: readonly Id[]) => {
      const remaining = chosen.filter((id) => !includesId(joined, id));
      setJustJoined(joined);
      setPicked(remaining.length > 0 ? remaining : undefined);
    },
  };
}
