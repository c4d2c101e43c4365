import type { Actions } from '../../../api';
import { enteringLeague, redeemingPromoCode } from '../../../api/payments/moneyOperations';
import { entryFeeSplit, type EntryFeeSplit } from '../../../core/leagues/entryFeeSplit';
import type { Id } from '../../../core/records/id';
import type { League } from '../../../core/records/league';
import type { MatchData } from '../../../core/records/match';
import type { PromoCodeEntry } from '../../../core/records/offers';
import type { Routes } from '../../../shell/navigation/params';
import type { Navigation } from '../../../shell/NavigationService';
import { useAccidentalPressGuard } from '../../../ui/hooks/useAccidentalPressGuard';
import { useIsInProgress } from '../../../ui/hooks/useIsInProgress';
import { getJoinRefusal } from '../../leagues/leaguescomponent/gates/joinRefusals';
import { completeTour, openMatch } from '../tour/joinTour';
import { getMatchScreenParams } from './getMatchScreenParams';
import { sendJoin } from './sendJoin';
import { getNextStep, useDeposit } from './useDeposit';
import { useSimilarLeague } from './useSimilarLeague';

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

/** `join` enters the league, or opens the screen for what is missing, such as a deposit. */
export function useJoin(props: JoinProps) {
  const { league, match, split, squads, promoCode, navigation, actions, onJoined } = props;
  const { params = {} } = navigation.state;
  const { id: leagueId = params.league_id ?? '', match_id: matchId = params.match_id ?? '' } =
    league;
  const options = { league, leagueId, matchId, squads, navigation, actions };
  const [isIntended, ignoreFurtherTaps] = useAccidentalPressGuard();

  const getPrice = (latest: League) => entryFeeSplit(latest, squads.length, promoCode);
  // If no money is missing any more, the button changes to "JOIN", and the user has to tap it.
  const [isChecking, addMoney] = useDeposit({ ...options, getPrice, onEnough: ignoreFurtherTaps });
  const similar = useSimilarLeague(options);

  const isJoining = useIsInProgress(enteringLeague(leagueId), (result) => {
    if (result.type === 'joined') {
      onJoined(result.squads);
      ignoreFurtherTaps();
    } else if (result.type === 'full') similar.offer(result.squads);
    else if (!navigation.isFocused()) return;
    else if (result.type === 'closed') openMatch(navigation, match);
    else if (params.fromPickSquad) {
      navigation.leaveFor('Leagues', { ...getMatchScreenParams(match), activeTab: 'leagues' });
    } else navigation.goBack();
  });
  /** True while another league is joined with the code. The fee may be higher afterwards. */
  const isCodeInUse = useIsInProgress(redeemingPromoCode(promoCode.id));
  const isCheckingWallet = isChecking || similar.isChecking;

  const join = () => {
    if (isJoining || isCheckingWallet) return;
    if (isCodeInUse) return ignoreFurtherTaps();
    const refusal = getJoinRefusal(league, squads.length);
    if (refusal) return actions.showErrorMessage(refusal);
    const { outcome } = getNextStep(league, getPrice);
    if (outcome === 'aadhaar') actions.updateAadhaarShakeAnimation(1);
    else if (outcome === 'profile') navigation.navigate('QuickCheck');
    else if (outcome === 'deposit') addMoney();
    else if (isIntended()) {
      completeTour();
      const fee = split.entryFeeAfterDiscount;
      sendJoin({ ...options, sportId: match?.sportId, promoCode, fee });
    }
  };

  return { isJoining, isBusy: isCheckingWallet || isCodeInUse, join, similar };
}
