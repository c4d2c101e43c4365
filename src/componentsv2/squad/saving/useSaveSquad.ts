import { callAllEvents } from '../../../core/analytics';
import { sportType } from '../../../core/leagues/leaguesParams';
import type { Id } from '../../../core/records/id';
import type { Player } from '../../../core/records/squad';
import { dropLeavePrompt, type Navigation } from '../../../shell/NavigationService';
import type { PickSquadParams } from '../rules/pickSquadParams';
import type { SquadStore } from '../selection/squadStore';
import { createSquadSaveBody, getKabaddiBench } from './createSquadSaveBody';
import { useSendSquad, type SquadDependencies } from './useSendSquad';

interface SaveOptions {
  params: Partial<PickSquadParams>;
  matchId: Id;
  squadName: string;
  matchDate?: string;
  players?: readonly Player[];
  userId?: Id;
}

interface SaveDependencies extends SquadDependencies {
  navigation: Pick<Navigation, 'navigate' | 'leaveFor' | 'state'>;
  squad: SquadStore;
}

/** Saves the squad. In kabaddi, opens the choice of the supersub instead, which saves it. */
export function useSaveSquad(options: SaveOptions, { squad, ...dependencies }: SaveDependencies) {
  const { params, matchId } = options;
  const { sportId, isEdit = false, leagueCode, type, userTeamId } = params;
  const onSaved = () => {
    squad.dispatch({ type: 'saved' });
    dropLeavePrompt(dependencies.navigation.state.key);
  };
  const { isSending, sendSquad, endSending } = useSendSquad(
    { matchId, sportId, isEdit, leagueCode, type, userTeamId, onSaved },
    dependencies,
  );
  const createBody = () => createSquadSaveBody(squad.getState(), matchId);

  const createSquad = async (): Promise<void> => {
    const body = createBody();
    if (!body) return;
    callAllEvents(`${sportType(sportId)}_mysqds_sav_sqd`, options.userId);

    const state = squad.getState();
    if (state.rules.sport !== 'kabaddi') {
      return sendSquad(body, () => JSON.stringify(createBody()) === JSON.stringify(body));
    }
    dependencies.navigation.navigate('SuperSub', {
      squadName: options.squadName,
      league_id: leagueCode,
      isEdit,
      matchDate: options.matchDate,
      matchId,
      userTeamId,
      squadData: body,
      type,
      superSub: state.selectedSuperSub,
      // The user can go back and change the squad while it is being saved.
      onSaved: () => {
        if (squad.getState().picks === state.picks) onSaved();
      },
      onSuperSubChange: (player) => squad.dispatch({ type: 'setRole', role: 'superSub', player }),
      allNonSelectedPlayers: getKabaddiBench(state, options.players),
    });
  };

  return { saveSquadLoading: isSending, createSquad, endLoading: endSending };
}
