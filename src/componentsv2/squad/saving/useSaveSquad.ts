import { useState } from 'react';

import type { Actions } from '../../../api';
import { callAllEvents } from '../../../core/analytics';
import { sportType } from '../../../core/leaguesParams';
import type { Id } from '../../../core/records/id';
import type { Player } from '../../../core/records/squad';
import type { Navigation } from '../../../shell/NavigationService';
import type { PickSquadParams } from '../rules/pickSquadParams';
import type { SquadStore } from '../selection/squadStore';
import { kabaddiBench, squadSaveBody } from './squadSaveBody';

interface Order {
  params: Partial<PickSquadParams>;
  matchId: Id;
  squadName: string;
  matchDate?: string;
  players?: readonly Player[];
  serverTimeDiff?: number;
  userId?: Id;
}

interface Surroundings {
  squad: SquadStore;
  navigation: Pick<Navigation, 'navigate' | 'isFocused'>;
  actions: Actions;
}

/** Saves the squad and leads on: to the league in view or the user's squads, in kabaddi to the supersub. */
export function useSaveSquad(order: Order, { squad, navigation, actions }: Surroundings) {
  const [saveSquadLoading, setLoading] = useState(false);
  const { params, matchId } = order;
  const { sportId, isEdit = false, leagueCode, type, userTeamId } = params;

  const createSquad = async (): Promise<void> => {
    const state = squad.getState();
    const body = squadSaveBody(state, matchId);
    if (!body) return;
    callAllEvents(`${sportType(sportId)}_mysqds_sav_sqd`, order.userId);

    if (state.rules.sport === 'kabaddi') {
      navigation.navigate('SuperSub', {
        squadName: order.squadName,
        league_id: leagueCode,
        isEdit,
        matchDate: order.matchDate,
        matchId,
        userTeamId,
        squadData: body,
        type,
        superSub: state.selectedSuperSub,
        allNonSelectedPlayers: kabaddiBench(state, order.players),
        serverTimeDiff: order.serverTimeDiff,
      });
      return;
    }

    // Whoever has gone on picking in the meantime is not torn away.
    const isWanted = () =>
      navigation.isFocused() &&
      JSON.stringify(squadSaveBody(squad.getState(), matchId)) === JSON.stringify(body);
    const navigate: Navigation['navigate'] = (name, to) => {
      if (isWanted()) navigation.navigate(name, to);
    };

    setLoading(true);
    try {
      if (isEdit) {
        const edited = { ...body, user_team_id: userTeamId };
        await actions.editSquad(edited, { navigate }, matchId, type, () => setLoading(false));
        return;
      }
      await actions.createSquad(body, { navigate }, matchId, type, leagueCode, (league, status) => {
        setLoading(false);
        const outcome = status === 200 ? 'success' : 'failure';
        callAllEvents(`squad_creation_${outcome}`, false, { sportId });
        if (status !== 200) return;
        if (!league) return navigate('Leagues', { tabPhase: 'mysquads' });
        navigate('JoinLeague', {
          league_id: league,
          match_id: matchId,
          fromJoinLeagueByCode: Number.isNaN(Number(league)),
          fromPickSquad: true,
        });
      });
    } catch {
      actions.showErrorMessage({
        title: 'SQUAD CREATION FAILED',
        description: 'Something went wrong. Please try again.',
      });
    } finally {
      setLoading(false);
    }
  };

  return { saveSquadLoading, createSquad, endLoading: () => setLoading(false) };
}
