import { useReducer } from 'react';

import type { Actions } from '../../../api';
import { enterReferral, invitedWith, isLongEnough } from './referralEntry';

/** The code as it is typed, with the server asked at every change whether anybody has it. */
export function useReferralEntry(invite: string | null, checkTeamName: Actions['checkTeamName']) {
  const [entry, send] = useReducer(enterReferral, invite, invitedWith);

  const ask = (text: string) =>
    void checkTeamName(text, (response) =>
      send({
        type: 'answer',
        text,
        isTaken: response && response.message === 'Team Name Not Available',
      }),
    );

  return {
    entry,
    change: (text: string, isRefused: boolean) => {
      send({ type: 'change', text, isRefused });
      if (isLongEnough(text)) ask(text);
    },
    /** The user wants to go on with the code. */
    play: () => {
      send({ type: 'play' });
      ask(entry.code);
    },
  };
}
