/*
 * Holds the state of the league form and derives the prize split from it. The minimum entries of
 * the current split go into `form`, where the validation reads them.
 */
import { useState } from 'react';

import type { PrivateLeagueBreakup } from '../../../core/records/league';
import {
  canHaveMultipleWinners,
  emptyNumberField,
  getAmount,
  getBreakupChoices,
  type PrivateLeagueForm,
  type PrivateLeagueKind,
  toNumberField,
} from './privateLeague';

export function useLeagueForm(kind: PrivateLeagueKind, breakups?: PrivateLeagueBreakup) {
  const [fee, setFee] = useState(emptyNumberField);
  const [teams, setTeams] = useState(emptyNumberField);
  const [hasMultipleWinners, setMultipleWinners] = useState(false);
  const [picked, setPicked] = useState<string>();

  // Until the user picks a split, the third one applies, so the id is undefined while `breakups`
  // is not loaded.
  const breakupId = picked ?? getBreakupChoices(breakups).More;
  const breakup = breakupId === undefined ? undefined : breakups?.[breakupId];
  const minimumEntries = breakup?.minimum_entries;
  const form: PrivateLeagueForm = { kind, fee, teams, hasMultipleWinners, minimumEntries };

  const changeFee = (text: string) => {
    const next = toNumberField(text);
    setFee(next);
    // A fee of 1900 or more switches multiple winners off. An empty or unreadable fee keeps the
    // choice, so retyping does not lose it.
    if (getAmount(next) > 0 && !canHaveMultipleWinners(getAmount(next))) setMultipleWinners(false);
  };
  return {
    form,
    breakupId,
    breakup: breakup?.breakup ?? [],
    changeFee,
    changeTeams: (text: string) => setTeams(toNumberField(text)),
    toggleWinners: () => setMultipleWinners((current) => !current),
    /** The id is undefined if the server offers fewer than three splits. */
    pickBreakup: (id?: string) => id !== undefined && setPicked(id),
  };
}
