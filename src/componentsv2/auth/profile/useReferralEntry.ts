import { useReducer } from 'react';

import type { Actions } from '../../../api';
import { createReferralEntry, isLongEnough, referralReducer } from './referralReducer';

/** A referral code is the team name of a friend. Checks after every change whether it exists. */
export function useReferralEntry(
  invitedBy: string | null,
  checkTeamName: Actions['checkTeamName'],
) {
  const [entry, dispatch] = useReducer(referralReducer, invitedBy, createReferralEntry);

  const check = (text: string) =>
    void checkTeamName(text, (response) =>
      dispatch({
        type: 'response',
        text,
        isTaken: response && response.message === 'Team Name Not Available',
      }),
    );

  return {
    entry,
    change: (text: string, isInvalid: boolean) => {
      dispatch({ type: 'change', text, isInvalid });
      if (isLongEnough(text)) check(text);
    },
    confirm: () => {
      dispatch({ type: 'hideError' });
      check(entry.code);
    },
  };
}
