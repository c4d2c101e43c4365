import { callAllEvents } from '../../../core/analytics';
import { sportType } from '../../../core/leaguesParams';
import type { Id } from '../../../core/records/id';
import type { Player } from '../../../core/records/squad';
import { dropLeavePrompt, type Navigation } from '../../../shell/NavigationService';
import type { PickSquadParams } from '../rules/pickSquadParams';
import type { SquadStore } from '../selection/squadStore';
import { kabaddiBench, squadSaveBody } from './squadSaveBody';
import { useSendSquad, type SquadSurroundings } from './useSendSquad';

interface Order {
  params: Partial<PickSquadParams>;
  matchId: Id;
  squadName: string;
  matchDate?: string;
  players?: readonly Player[];
  userId?: Id;
}

interface Surroundings extends SquadSurroundings {
  navigation: Pick<Navigation, 'navigate' | 'leaveFor' | 'state'>;
  squad: SquadStore;
}

/** Saves the squad. In kabaddi its supersub is chosen first, on a screen of its own. */
export function useSaveSquad(order: Order, { squad, ...surroundings }: Surroundings) {
  const { params, matchId } = order;
  const { sportId, isEdit = false, leagueCode, type, userTeamId } = params;
  const onSaved = () => {
    squad.dispatch({ type: 'saved' });
    dropLeavePrompt(surroundings.navigation.state.key);
  };
  const { isSending, sendSquad, endSending } = useSendSquad(
    { matchId, sportId, isEdit, leagueCode, type, userTeamId, onSaved },
    surroundings,
  );
  const bodyNow = () => squadSaveBody(squad.getState(), matchId);

  const createSquad = async (): Promise<void> => {
    const body = bodyNow();
    if (!body) return;
    callAllEvents(`${sportType(sportId)}_mysqds_sav_sqd`, order.userId);

    const state = squad.getState();
    if (state.rules.sport !== 'kabaddi') {
      return sendSquad(body, () => JSON.stringify(bodyNow()) === JSON.stringify(body));
    }
    surroundings.navigation.navigate('SuperSub', {
      squadName: order.squadName,
      league_id: leagueCode,
      isEdit,
      matchDate: order.matchDate,
      matchId,
      userTeamId,
      squadData: body,
      type,
      superSub: state.selectedSuperSub,
      // Whoever goes back while the squad is being saved can change it there.
      onSaved: () => {
        if (squad.getState().picks === state.picks) onSaved();
      },
      keepSuperSub: (player) => squad.dispatch({ type: 'setRole', role: 'superSub', player }),
      allNonSelectedPlayers: kabaddiBench(state, order.players),
    });
  };

  return { saveSquadLoading: isSending, createSquad, endLoading: endSending };
}
