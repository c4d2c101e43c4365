import { useState } from 'react';

import type { PrivateLeagueBreakup } from '../../../core/records/league';
import {
  amountOf,
  breakupChoices,
  mayHaveMultipleWinners,
  type PrivateLeagueForm,
  type PrivateLeagueKind,
  typed,
  untouched,
} from './privateLeague';

/** What the creator of a league enters and chooses. */
export function useLeagueForm(kind: PrivateLeagueKind, breakups?: PrivateLeagueBreakup) {
  const [fee, setFee] = useState(untouched);
  const [teams, setTeams] = useState(untouched);
  const [hasMultipleWinners, setMultipleWinners] = useState(false);
  const [picked, setPicked] = useState<string>();

  const breakupId = picked ?? breakupChoices(breakups).More;
  const breakup = breakupId === undefined ? undefined : breakups?.[breakupId];
  const minimumEntries = breakup?.minimum_entries;
  const form: PrivateLeagueForm = { kind, fee, teams, hasMultipleWinners, minimumEntries };

  const changeFee = (text: string) => {
    const next = typed(text);
    setFee(next);
    if (amountOf(next) > 0 && !mayHaveMultipleWinners(amountOf(next))) setMultipleWinners(false);
  };
  return {
    form,
    breakupId,
    breakup: breakup?.breakup ?? [],
    changeFee,
    changeTeams: (text: string) => setTeams(typed(text)),
    toggleWinners: () => setMultipleWinners(!hasMultipleWinners),
    /** A split that is not there changes nothing. */
    pickBreakup: (id?: string) => id !== undefined && setPicked(id),
  };
}
