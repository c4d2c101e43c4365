import { useRef, useState } from 'react';

import type { Actions } from '../../../api';
import type { SquadSaveBody } from '../../../api/squads';
import { callAllEvents } from '../../../core/analytics';
import type { Id } from '../../../core/records/id';
import type { Navigation } from '../../../shell/NavigationService';
import { useWhenFocused } from '../../../ui/hooks/useWhenFocused';
import type { SquadListType } from '../rules/pickSquadParams';

interface SendOptions {
  matchId: Id;
  sportId?: Id;
  /** The league to join with a new squad. */
  leagueCode?: Id;
  /** Edits only: the saved squad, and the list to return to. */
  isEdit?: boolean;
  userTeamId?: Id;
  type?: SquadListType;
  userId?: Id;
  /** Called after the save, unless the user has changed the squad since. */
  onSaved?: () => void;
}

export interface SquadDependencies {
  navigation: Pick<Navigation, 'leaveFor'>;
  actions: Actions;
}

/** Sends a squad to the server. Then opens the league to join, or the user's squads. */
export function useSendSquad(options: SendOptions, { navigation, actions }: SquadDependencies) {
  const [isSending, setSending] = useState(false);
  /** True until the request fails or the screen closes: another tap would save a second squad. */
  const isBusy = useRef(false);
  const whenFocused = useWhenFocused();
  const { matchId, sportId, leagueCode, isEdit, userTeamId, type, userId = false } = options;

  /** Stays on the screen if the user has changed the squad since the tap. */
  const sendSquad = async (body: SquadSaveBody, isUnchanged: () => boolean): Promise<void> => {
    if (isBusy.current) return;
    let isSaved = false;
    let isLeaving = false;
    const navigate: Navigation['navigate'] = (name, to) => {
      isSaved = true;
      if (!isUnchanged()) return;
      options.onSaved?.();
      isLeaving = true;
      whenFocused(() => navigation.leaveFor(name, to));
    };
    const stopLoading = () => setSending(false);

    isBusy.current = true;
    setSending(true);
    try {
      if (isEdit) {
        const edited = { ...body, user_team_id: userTeamId };
        await actions.editSquad(edited, { navigate }, matchId, type, stopLoading);
        return;
      }
      await actions.createSquad(body, matchId, (status) => {
        stopLoading();
        const outcome = status === 200 ? 'success' : 'failure';
        callAllEvents(`squad_creation_${outcome}`, userId, { sportId });
        if (status !== 200) return;
        if (!leagueCode) return navigate('Leagues', { tabPhase: 'mysquads' });
        navigate('JoinLeague', {
          league_id: leagueCode,
          match_id: matchId,
          fromJoinLeagueByCode: Number.isNaN(Number(leagueCode)),
          fromPickSquad: true,
        });
      });
    } catch {
      actions.showErrorMessage({
        title: 'SQUAD CREATION FAILED',
        description: 'Something went wrong. Please try again.',
      });
    } finally {
      stopLoading();
      isBusy.current = isLeaving;
      // The server may have refused the squad because a player has left the match.
      if (!isSaved) void actions.playersByMatchId(matchId);
    }
  };

  const endSending = () => {
    isBusy.current = false;
    setSending(false);
  };
  return { isSending, sendSquad, endSending };
}
