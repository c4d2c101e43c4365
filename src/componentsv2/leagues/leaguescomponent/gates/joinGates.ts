import type { Actions } from '../../../../api';
import { callAllEvents } from '../../../../core/analytics';
import { getPromocode } from '../../../../core/leagues/promoCodes';
import type { Id } from '../../../../core/records/id';
import type { League } from '../../../../core/records/league';
import type { PromoCodeEntry } from '../../../../core/records/offers';
import { store } from '../../../../core/store';
import type { Navigation } from '../../../../shell/NavigationService';
import { explainRestriction } from './explainRestriction';
import { decideH2HJoin, decideJoin, decideRivalTap, type JoinOutcome } from './joinDecisions';
import { squadLimitToast } from './squadLimitToast';

/**
 * Opens the screen that creates a squad for the league. "academy" returns to the invitations
 * afterwards.
 */
export type ShowPickSquad = (leagueId?: Id, from?: 'academy') => void;

type GateActions = Pick<
  Actions,
  'showErrorMessage' | 'showBonusInfoModal' | 'showLeagueInfoModal' | 'updateAadhaarShakeAnimation'
>;

export interface JoinDependencies {
  actions: GateActions;
  navigation: Pick<Navigation, 'navigate'>;
  showPickSquadModal?: ShowPickSquad;
}

export const getLeagueEventData = ({ id, entry_fee, league_type, match_id }: League) => ({
  league_id: id,
  entry_fee,
  league_type,
  match_id,
});

export function handleJoinOutcome(
  outcome: JoinOutcome,
  league: League,
  { actions, navigation, showPickSquadModal }: JoinDependencies,
  pickSquadFrom?: 'academy',
): void {
  switch (outcome) {
    case 'aadhaar':
      return explainRestriction(actions);
    case 'profile':
      return navigation.navigate('QuickCheck');
    case 'squadLimit':
      return actions.showErrorMessage(squadLimitToast);
    case 'pickSquad':
      return showPickSquadModal?.(league.id, pickSquadFrom);
    case 'balance':
      return actions.showBonusInfoModal(true, league);
    case 'join':
      return navigation.navigate('JoinLeague', { league_id: league.id, match_id: league.match_id });
    case 'info':
      return actions.showLeagueInfoModal(league, 'leagues', true);
    case undefined:
  }
}

interface JoinGateInput extends JoinDependencies {
  league: League;
  matchId: Id | undefined;
  /** By default, the code that the user has applied. */
  promocode?: PromoCodeEntry;
  /** "inviteLeague" if the user was invited. */
  from?: string;
  userId?: Id;
}

/** Undefined until the match is loaded. Taps do nothing until then. */
function getJoinInput({ league, matchId = '', promocode }: JoinGateInput) {
  const { leaguesReducer, userReducer } = store.getState();
  if (!leaguesReducer.matchData[matchId]) return undefined;
  return {
    league,
    squads: leaguesReducer.squadsByMatchId[matchId]?.squads?.length,
    promocode: promocode ?? getPromocode(league, leaguesReducer.promocodeForLeague),
    wallet: userReducer.walletBalance,
  };
}

export function onJoinLeagueClick(input: JoinGateInput): JoinOutcome {
  const { league, from } = input;
  const joinInput = getJoinInput(input);
  if (!joinInput) return undefined;
  const outcome = decideJoin({ ...joinInput, isInvited: !!from }, store.getState().userReducer);
  handleJoinOutcome(outcome, league, input, from === 'inviteLeague' ? 'academy' : undefined);
  return outcome;
}

export function onH2HJoinLeagueClick(input: JoinGateInput): void {
  const joinInput = getJoinInput(input);
  if (!joinInput) return;
  const outcome = decideH2HJoin(joinInput, store.getState().userReducer);
  handleJoinOutcome(outcome, input.league, input);
  if (outcome === 'join') callAllEvents('entry_fee_join', input.userId);
}

interface RivalGateInput extends JoinDependencies {
  league: League;
  userId?: Id;
  /** A tap does not open the info sheet, but still explains why the user may not play. */
  disabled?: boolean;
}

export function onRivalJoinLeagueClick(input: RivalGateInput): void {
  const { league, userId, disabled } = input;
  const outcome = decideRivalTap(league, store.getState().userReducer);
  if (outcome === 'info' && disabled) return;
  handleJoinOutcome(outcome, league, input);
  if (outcome === 'info') callAllEvents('league_info', userId, getLeagueEventData(league));
}
