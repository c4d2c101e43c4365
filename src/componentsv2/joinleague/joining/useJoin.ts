import { useState } from 'react';

import type { Actions } from '../../../api';
import { checkEarlierDeposits } from '../../../api/deposits';
import { enteringLeague, notifyScreens, oneAtATime, redeemingPromoCode } from '../../../api/money';
import {
  entryFeeSplit,
  type EntryFeeSplit,
  withMissingBalances,
} from '../../../core/entryFeeSplit';
import { orZero } from '../../../core/lists';
import { hasJoined } from '../../../core/placesLeft';
import { sameId, type Id } from '../../../core/records/id';
import type { League } from '../../../core/records/league';
import type { MatchData } from '../../../core/records/match';
import type { PromoCodeEntry } from '../../../core/records/offers';
import { store, type Thunk } from '../../../core/store';
import type { Routes } from '../../../shell/navigation/params';
import type { Navigation } from '../../../shell/NavigationService';
import { useAccidentalPressGuard } from '../../../ui/useAccidentalPressGuard';
import { useIsInProgress } from '../../../ui/useIsInProgress';
import { usePending } from '../../../ui/usePending';
import { getJoinRefusal, getMatchRefusal } from '../../leagues/leaguescomponent/gates/joinRefusals';
import { getJoinButtonAction, type JoinButtonAction } from '../fee/joinButton';
import { closeTour, completeTour, openMatch } from '../tour/joinTour';
import { getMatchScreenParams } from './getMatchScreenParams';
import { reportJoin } from './reportJoin';

interface JoinProps {
  league: League;
  match?: MatchData;
  split: EntryFeeSplit;
  squads: readonly Id[];
  promoCode: PromoCodeEntry;
  navigation: Navigation<Routes['JoinLeague']>;
  actions: Actions;
  onJoined: (squads: readonly Id[]) => void;
}

/** In ms. The server needs a moment to add the joined league to its lists. */
const REFRESH_DELAY = 300;

const leagueFullMessage = {
  title: 'Join League Failed',
  description: 'This league is full now. No money was deducted.',
};

/** The user has no squads in the similar league, which is offered if this one is full. */
const toSimilarLeague = (league: League): League => ({
  ...league,
  total_joined_squads: 0,
  total_bonus_joined_squads: 0,
});

const enterWithPromoCode = oneAtATime(
  (_codeId: Id, enter: () => Promise<void>): Thunk<Promise<void>> =>
    () =>
      enter(),
  redeemingPromoCode,
);

/** `join` enters the league, or opens the screen for what is missing, such as a deposit. */
export function useJoin(props: JoinProps) {
  const { league, match, split, squads, promoCode, navigation, actions, onJoined } = props;
  const { league_id: idOrCode = '', match_id: matchId = '' } = navigation.state.params ?? {};
  const { id: leagueId = idOrCode } = league;
  /** The squads that could not join, since the league was full. */
  const [refusedSquads, setRefusedSquads] = useState<readonly Id[]>();
  const [isIntended, finish] = useAccidentalPressGuard();

  const refresh = () => {
    const id = league.match_id ?? matchId;
    void actions.leaguesByMatchId(id);
    void actions.getInvitedLeagues(id);
    void actions.getJoinLeagueDetails(leagueId, undefined, true);
    void actions.getPromocodeForLeagues();
  };

  const leaveScreen = () => {
    if (navigation.state.params?.fromPickSquad) {
      navigation.leaveFor('Leagues', { ...getMatchScreenParams(match), activeTab: 'leagues' });
    } else navigation.goBack();
  };

  const operation = enteringLeague(leagueId);
  const isJoining = useIsInProgress(operation, (result) => {
    if (result.type === 'joined') {
      onJoined(result.squads);
      finish();
    } else if (result.type === 'full') setRefusedSquads(result.squads);
    else if (navigation.isFocused()) {
      if (result.type === 'closed') openMatch(navigation, match);
      else leaveScreen();
    }
  });

  /** True while another league is joined with the code. The fee may be higher afterwards. */
  const isCodeInUse = useIsInProgress(redeemingPromoCode(promoCode.id));

  /** A survey that was already loaded has been shown at the start of the join. */
  const checkFeedbackRequired = () => {
    const { commonReducer, userReducer } = store.getState();
    const { id } = userReducer.userData;
    const survey = commonReducer.feedbackSurvey.JoinLeague;
    if (id === undefined || (survey?.feedback_required && sameId(survey.user_id, id))) return;
    void actions.getFeedbackRequired(id, 'JoinLeague');
  };

  const enter = () => {
    const body = {
      match_id: matchId,
      squad_id: [...squads],
      league_id: leagueId,
      ...(promoCode.id !== undefined && { promo_code_id: promoCode.id }),
    };
    const report = {
      league,
      leagueId,
      matchId,
      sportId: match?.sportId,
      userId: store.getState().userReducer.userData.id,
      squads,
      fee: split.entryFeeAfterDiscount,
    };
    const { entryFeeAfterDiscount: fullFee } = entryFeeSplit(league, squads.length);
    const isCheaper = split.entryFeeAfterDiscount !== fullFee;
    actions.hideErrorMessage();
    const send = () =>
      actions.joinLeagueMultipleSquad(
        body,
        () => {
          notifyScreens(operation, { type: 'joined', squads });
          if (promoCode.id !== undefined && isCheaper) actions.countPromoCodeUse(promoCode.id);
          closeTour();
          setTimeout(refresh, REFRESH_DELAY);
          reportJoin(report);
          checkFeedbackRequired();
        },
        () => notifyScreens(operation, { type: 'closed' }),
        () => {
          if (!notifyScreens(operation, { type: 'full', squads }))
            actions.showErrorMessage(leagueFullMessage);
        },
        { fee: split.entryFeeAfterDiscount, promoCode },
      );
    void (promoCode.id === undefined
      ? send()
      : store.dispatch(enterWithPromoCode(promoCode.id, send)));
    actions.toggleFeedbackModel('JoinLeague');
  };

  const enterSimilar = async () => {
    const body = { match_id: matchId, squad_id: refusedSquads?.[0] ?? 0, league_id: leagueId };
    const shown = { fee: orZero(league.entry_fee) };
    await actions.rejoinH2HLeague(
      body,
      () => notifyScreens(operation, { type: 'rejoined' }),
      shown,
    );
    closeTour();
    void actions.leaguesByMatchId(matchId);
  };

  /** If the league was full, returns the action for the similar league. */
  const getLatestAction = (latest: League): JoinButtonAction => {
    const { userReducer } = store.getState();
    const payable = withMissingBalances(latest, userReducer.walletBalance);
    const price = refusedSquads
      ? entryFeeSplit(toSimilarLeague(payable), 1)
      : entryFeeSplit(payable, squads.length, promoCode);
    return getJoinButtonAction(payable, price, userReducer);
  };

  /**
   * Before the user adds money, checks what may have changed since the league was loaded:
   * - an earlier deposit has arrived,
   * - the league is full,
   * - the match has started or was cancelled.
   */
  const [isCheckingWallet, addMoney] = usePending(async () => {
    let latest = league;
    const id = league.match_id ?? matchId;
    const loadLeague = () =>
      actions.getJoinLeagueDetails(leagueId, (response) => (latest = response), true);
    await checkEarlierDeposits(() => Promise.all([loadLeague(), actions.matchByMatchId(id)]));
    const action = getLatestAction(latest);
    const hasEntered = squads.some((id) => hasJoined(latest, id));
    if (action.outcome !== 'deposit' || hasEntered)
      return refusedSquads ? enterSimilar() : finish();
    if (!navigation.isFocused()) return;
    const { matchStatus } = store.getState().leaguesReducer.matchData[id] ?? {};
    const refusal = getMatchRefusal(matchStatus) ?? getJoinRefusal(latest, squads.length);
    if (refusal) actions.showErrorMessage(refusal);
    else navigation.navigate('AddMoney', { deposit_amount: action.amount, matchId: id });
  });

  const rejoin = () => {
    setRefusedSquads(undefined);
    if (getLatestAction(league).outcome === 'deposit') addMoney();
    else void enterSimilar();
  };

  const join = () => {
    if (isJoining || isCheckingWallet) return;
    if (isCodeInUse) return finish();
    const refusal = getJoinRefusal(league, squads.length);
    if (refusal) return actions.showErrorMessage(refusal);
    const action = getLatestAction(league);
    if (action.outcome === 'aadhaar') actions.updateAadhaarShakeAnimation(1);
    else if (action.outcome === 'profile') navigation.navigate('QuickCheck');
    else if (action.outcome === 'deposit') addMoney();
    else if (isIntended()) {
      completeTour();
      enter();
    }
  };

  return {
    isJoining,
    isBusy: isCheckingWallet || isCodeInUse,
    join,
    isFull: refusedSquads !== undefined,
    rejoin,
    declineRejoin: () => setRefusedSquads(undefined),
  };
}
