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

/** Returns a function that opens PickSquad. The saved squad can then join the given league. */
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
    // The tab that is open when the user returns from PickSquad.
    if (params.activeTab) setTabPhase(tab ?? params.activeTab);
    navigation.navigate('PickSquad', { matchId, sportId, leagueCode: leagueId });
  };
