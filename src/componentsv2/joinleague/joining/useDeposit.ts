import type { Actions } from '../../../api';
import { checkEarlierDeposits, warnOfUnbookedDeposit } from '../../../api/deposits';
import { type EntryFeeSplit, withMissingBalances } from '../../../core/leagues/entryFeeSplit';
import { hasJoined } from '../../../core/leagues/placesLeft';
import type { Id } from '../../../core/records/id';
import type { League } from '../../../core/records/league';
import { store } from '../../../core/store';
import type { Routes } from '../../../shell/navigation/params';
import type { Navigation } from '../../../shell/NavigationService';
import { usePending } from '../../../ui/hooks/usePending';
import { getJoinRefusal, getMatchRefusal } from '../../leagues/leaguescomponent/gates/joinRefusals';
import { getJoinButtonAction, type JoinButtonAction } from '../fee/joinButton';

/** Calculates the price of a league, and which of the balances in it pay how much. */
type GetPrice = (league: League) => EntryFeeSplit;

/** Returns what the join button has to do: join, or first ask for what is missing. */
export function getNextStep(league: League, getPrice: GetPrice): JoinButtonAction {
  const { userReducer } = store.getState();
  const payable = withMissingBalances(league, userReducer.walletBalance);
  return getJoinButtonAction(payable, getPrice(payable), userReducer);
}

export interface DepositOptions {
  league: League;
  leagueId: Id;
  matchId: Id;
  squads: readonly Id[];
  navigation: Navigation<Routes['JoinLeague']>;
  actions: Actions;
  getPrice: GetPrice;
  /** Called instead if no money is missing any more, or one of the squads has joined already. */
  onEnough: () => unknown;
}

/**
 * Opens the deposit for what is missing. First, it checks what may have changed since the league
 * was loaded:
 * - an earlier deposit has arrived, or is paid but not in the wallet yet,
 * - the league is full,
 * - the match has started or was cancelled.
 */
export function useDeposit(options: DepositOptions): [isChecking: boolean, addMoney: () => void] {
  const { league, leagueId, matchId, squads, navigation, actions } = options;
  return usePending(async () => {
    const tappedAt = performance.now();
    let latest = league;
    const loadLeague = () =>
      actions.getJoinLeagueDetails(leagueId, (response) => (latest = response), true);
    await checkEarlierDeposits(() => Promise.all([loadLeague(), actions.matchByMatchId(matchId)]));

    const step = getNextStep(latest, options.getPrice);
    const hasEntered = squads.some((id) => hasJoined(latest, id));
    if (step.outcome !== 'deposit' || hasEntered) return options.onEnough();
    if (!navigation.isFocused()) return;
    const { matchStatus } = store.getState().leaguesReducer.matchData[matchId] ?? {};
    const refusal = getMatchRefusal(matchStatus) ?? getJoinRefusal(latest, squads.length);
    if (refusal) actions.showErrorMessage(refusal);
    else if (!(await warnOfUnbookedDeposit(tappedAt)))
      navigation.navigate('AddMoney', { deposit_amount: step.amount, matchId });
  });
}
