import type { Actions } from '../../../../api';
import { callAllEvents } from '../../../../core/analytics';
import type { Id } from '../../../../core/records/id';
import { store } from '../../../../core/store';
import type { Navigation } from '../../../../shell/NavigationService';
import type { LeaguesParams } from '../../leaguesRoute';
import type { ShowPickSquad } from '../gates/joinGates';

interface PickSquadOptions {
  matchId: Id;
  sportId: Id;
  params: Partial<LeaguesParams>;
  actions: Pick<Actions, 'showLeagueInfoModal'>;
  navigation: Pick<Navigation, 'navigate'>;
  setTabPhase: (tab: string) => void;
}

/** Leads to a new squad, and with it to the league that it is for. */
export const createPickSquadOpener =
  ({
    matchId,
    sportId,
    params,
    actions,
    navigation,
    setTabPhase,
  }: PickSquadOptions): ShowPickSquad =>
  (leagueId, tab) => {
    const { userReducer, leaguesReducer } = store.getState();
    callAllEvents('create_squad', userReducer.userData.id);
    if (leaguesReducer.leagueInfoModal.show) actions.showLeagueInfoModal(undefined, '', false);
    // The tab that shows when the squad is saved.
    if (params.activeTab) setTabPhase(tab ?? params.activeTab);
    navigation.navigate('PickSquad', { matchId, sportId, leagueCode: leagueId });
  };
