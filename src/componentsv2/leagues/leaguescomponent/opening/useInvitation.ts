import type { Actions } from '../../../../api';
import type { Id } from '../../../../core/records/id';
import type { League } from '../../../../core/records/league';
import { store } from '../../../../core/store';
import type { Navigation } from '../../../../shell/NavigationService';
import { useIfFocused } from '../../../../ui/hooks/useIfFocused';
import type { ShowPickSquad } from '../gates/joinGates';
import { matchRefusals } from '../gates/joinRefusals';
import { squadLimitToast } from '../gates/squadLimitToast';
import { useWhenSquadsLoaded } from '../gates/useWhenSquadsLoaded';
import { decideInvite } from './decideInvite';

interface InvitationOptions {
  matchId: Id;
  actions: Actions;
  navigation: Pick<Navigation, 'navigate'>;
  showPickSquadModal: ShowPickSquad;
  /** Called if the user is in the league and can't add a squad. */
  showJoined?: () => void;
}

const refusals = {
  ...matchRefusals,
  full: { title: 'Join League Failed', description: 'League already filled.' },
  squadLimit: squadLimitToast,
};

/**
 * Returns a function that opens the league of an invitation, or shows why the user can't join it.
 */
export function useInvitation(options: InvitationOptions) {
  const { matchId, actions, navigation, showPickSquadModal, showJoined } = options;
  const [ifFocused, cancelPending] = useIfFocused();
  const whenSquadsLoaded = useWhenSquadsLoaded(matchId, actions);

  const openLeague = (league: League, leagueId: Id, squads: number) => {
    const { leaguesReducer, userReducer } = store.getState();
    const { matchStatus } = leaguesReducer.matchData[matchId] ?? {};
    const outcome = decideInvite({ league, matchStatus, squads }, userReducer);
    if (outcome === 'join') {
      navigation.navigate('JoinLeague', { league_id: leagueId, match_id: matchId });
    } else if (outcome === 'pickSquad') showPickSquadModal(leagueId);
    else if (outcome === 'aadhaar') navigation.navigate('KycAadhaar');
    else if (outcome === 'profile') navigation.navigate('QuickCheck');
    else if (outcome) actions.showErrorMessage({ ...refusals[outcome], isSuccess: false });
    else showJoined?.();
  };

  return async (leagueId: Id | undefined): Promise<void> => {
    if (!leagueId) return;
    cancelPending();
    const openIfFocused = ifFocused(openLeague);
    await whenSquadsLoaded(async (squads) => {
      const isMatchLoaded = !!store.getState().leaguesReducer.matchData[matchId];
      if (!isMatchLoaded) await actions.matchByMatchId(matchId);
      await actions.getJoinLeagueDetails(leagueId, (league) =>
        openIfFocused(league, leagueId, squads),
      );
    });
  };
}
