import { useState } from 'react';
import { StyleSheet } from 'react-native';

import { formatIndianCurrency } from '../../core/format/currency';
import { entryFeeSplit } from '../../core/leagues/entryFeeSplit';
import { getCodeAppliedTo } from '../../core/leagues/promoCodes';
import { orZero } from '../../core/lists';
import { hasBegun } from '../../core/matches/matchPhase';
import type { Id } from '../../core/records/id';
import type { League } from '../../core/records/league';
import type { MatchData, MatchStatus } from '../../core/records/match';
import type { PromoCodeEntry } from '../../core/records/offers';
import type { Squad } from '../../core/records/squad';
import type { Routes } from '../../shell/navigation/params';
import type { LeagueScreenProps } from '../../shell/wrappers';
import { AadharWarnCard } from '../../ui/account/AadharWarnCard';
import { useAfterRender } from '../../ui/hooks/useAfterRender';
import { useBackButton } from '../../ui/hooks/useBackButton';
import { BackButton } from '../../ui/layout/BackButton';
import { Container } from '../../ui/layout/Container';
import { Body, Header, Left, Right } from '../../ui/layout/Header';
import { Scroll } from '../../ui/layout/Scroll';
import { Loader } from '../../ui/Loader';
import { NotLoaded } from '../../ui/NotLoaded';
import { AlertModal } from '../../ui/overlays/AlertModal';
import { ScreenToast } from '../../ui/overlays/ScreenToast';
import { WentLive } from '../../ui/overlays/WentLive';
import { TooltipStepHeader } from '../../ui/tour/TooltipStepHeader';
import { LeagueCard } from '../leagues/leaguescomponent/card/LeagueCard';
import { LeagueCardH2H } from '../leagues/leaguescomponent/card/LeagueCardH2H';
import { LeagueCardMultiplier } from '../leagues/leaguescomponent/card/LeagueCardMultiplier';
import { getJoinRefusal } from '../leagues/leaguescomponent/gates/joinRefusals';
import { LiveMatchHeader } from '../leagues/leaguescomponent/header/LiveMatchHeader';
import { UpcomingMatchHeader } from '../leagues/leaguescomponent/header/UpcomingMatchHeader';
import { LeagueInfoModal } from '../leagues/leaguescomponent/info/LeagueInfoModal';
import { LegalNote } from './choice/LegalNote';
import { SquadChoice } from './choice/SquadChoice';
import { useSquadChoice } from './choice/useSquadChoice';
import { EntryFeeCard } from './fee/EntryFeeCard';
import { JoinBar } from './fee/JoinBar';
import { PromoAppliedModal } from './fee/PromoAppliedModal';
import { getMatchScreenParams } from './joining/getMatchScreenParams';
import { useJoin } from './joining/useJoin';
import { useLeagueToJoin } from './joining/useLeagueToJoin';
import { useLeaguePromoCode } from './promo/useLeaguePromoCode';
import { JoinLeagueCoachMarks } from './tour/JoinLeagueCoachMarks';

type JoinLeagueProps = LeagueScreenProps<Routes['JoinLeague']>;

export function JoinLeague(props: JoinLeagueProps) {
  const { league_id: leagueId = '', match_id: matchId = '' } = props.navigation.state.params ?? {};
  // The key resets the state if the open screen gets the params of another league.
  return <JoinLeagueContent key={`${matchId} ${leagueId}`} {...props} {...{ leagueId, matchId }} />;
}

function JoinLeagueContent(props: JoinLeagueProps & { leagueId: Id; matchId: Id }) {
  const { navigation, actions, leagueId } = props;
  const { params = {} } = navigation.state;
  const loaded = useLeagueToJoin(props.matchId, leagueId, actions);
  const { league, isFresh, match, squads, matchId } = loaded;
  const matchStatus = match?.matchStatus;

  const [joinedAt, setJoinedAt] = useState<number>();
  const openMatch = (extraParams = {}) => {
    navigation.leaveFor('Leagues', { ...extraParams, matchId, fromChat: true, joinedAt });
  };
  const leave = () => {
    if (params.from_component === 'chat') navigation.goBack();
    else if (params.from_component === 'leaguedetails') {
      navigation.leaveFor('LeagueDetails', { league, matchId, matchStatus });
    } else if (params.fromJoinLeagueByCode) {
      navigation.leaveFor('JoinLeagueByCode', { leagueCode: leagueId, matchId });
    } else {
      actions.removeAppliedPromoCode();
      openMatch(getMatchScreenParams(match));
    }
  };
  // Unlike the button in the header, the phone's back button keeps the applied promo code.
  useBackButton(() => {
    if (params.from_component === 'chat') navigation.goBack();
    else openMatch();
    return true;
  });

  return (
    <Container>
      {props.userReducer.tooltipCoachMarkStatus && <TooltipStepHeader currentIndex={3} />}
      <Header style={styles.header}>
        <Left>
          <BackButton onPress={leave} />
        </Left>
        <Body>
          {match &&
            (matchStatus === 'upcoming' ? (
              <UpcomingMatchHeader matchData={match} />
            ) : (
              <LiveMatchHeader matchData={match} />
            ))}
        </Body>
        <Right />
      </Header>
      {league ? (
        <JoinForm
          {...props}
          {...{ league, isFresh, match, squads, matchId }}
          onJoined={() => setJoinedAt(Date.now())}
        />
      ) : loaded.retry ? (
        <NotLoaded
          imageUrl={require('../../imagesv2/dashboard/no_matches.svg')}
          contentName="the league"
          onRetry={loaded.retry}
        />
      ) : (
        <Loader description="Fetching League" />
      )}
      <ScreenToast />
    </Container>
  );
}

interface JoinFormProps extends JoinLeagueProps {
  league: League;
  isFresh: boolean;
  match?: MatchData;
  /** Undefined until loaded. */
  squads?: readonly Squad[];
  matchId: Id;
  onJoined: () => void;
}

function JoinForm(props: JoinFormProps) {
  const { league, isFresh, match, squads = noSquads, matchId, navigation, actions } = props;
  const { userReducer, leaguesReducer, commonReducer } = props;
  const { promoCode, ...code } = useLeaguePromoCode(league, isFresh, leaguesReducer, actions);
  const choice = useSquadChoice(league, squads, isFresh);
  const { chosen } = choice;
  const split = entryFeeSplit(league, chosen.length, promoCode);
  const { isJoining, isBusy, join, similar } = useJoin({
    league,
    match,
    split,
    squads: chosen,
    promoCode,
    navigation,
    actions,
    onJoined: (joined) => {
      choice.removeJoined(joined);
      props.onJoined();
    },
  });

  const changeChoice = (next: readonly Id[]) => {
    // The squads that are being paid for stay selected until the response.
    if (isJoining) return;
    const tooManyRefusal = next.length > chosen.length && getJoinRefusal(league, next.length);
    if (tooManyRefusal) actions.showErrorMessage(tooManyRefusal);
    else choice.setChosen(next);
  };
  const toggle = useAfterRender((id: Id) => changeChoice(choice.withToggled(id)));

  const isFeeKnown = isFresh && !code.isWaiting;
  const justAppliedCode = getCodeAppliedTo(league.id, leaguesReducer.appliedPromoCode);
  return (
    <>
      <Scroll contentContainerStyle={styles.page}>
        <LeagueCardByType
          {...{ league, actions, navigation }}
          promocode={promoCode}
          matchStatus={match?.matchStatus}
        />
        <EntryFeeCard
          bonus={split.bonus}
          unutilized={split.unutilized}
          withdrawal={split.withdrawal}
          availableBonusAmount={league.wallet_bonus_amount}
          availableUnutilizedAmount={league.wallet_unutilized_amount}
          availableWithdrawalAmount={league.wallet_withdrawal_amount}
          appliedPromoCode={promoCode}
          applyPromoCodePressed={
            promoCode.id === undefined
              ? () => navigation.navigate('PromoCode', { leagueData: league })
              : code.remove
          }
          isRemovingCode={code.isRemoving}
        />
        <SquadChoice
          matchId={matchId}
          league={league}
          squads={squads}
          chosen={chosen}
          onToggle={toggle}
          onToggleAll={() => changeChoice(choice.withAllToggled())}
          isAllChosen={choice.isAllChosen}
        />
        <LegalNote />
      </Scroll>

      <AadharWarnCard isDocked shakeAnimation={commonReducer.shakeAnimation} actions={actions} />
      <JoinBar
        {...{ league, promoCode, split, isJoining, isBusy }}
        user={userReducer}
        squadCount={chosen.length}
        hasToChoose={choice.hasToChoose}
        missing={!isFeeKnown ? 'The entry fee' : !props.squads ? 'Your squads' : undefined}
        disabled={chosen.length === 0 || hasBegun(match?.matchStatus)}
        onPress={join}
      />

      <PromoAppliedModal
        visible={leaguesReducer.promoCodeAnimationVisible && justAppliedCode.id !== undefined}
        text={justAppliedCode.description}
      />
      <LeagueInfoModal
        {...{ matchId, league, actions, navigation }}
        screen="joinleague"
        matchStatus={match?.matchStatus}
      />
      <WentLive
        matchId={matchId}
        isUpcoming={match?.matchStatus === 'upcoming'}
        hasStarted={hasBegun(match?.matchStatus)}
        matchDate={match?.matchDate}
      />
      <JoinLeagueCoachMarks actions={actions} />
      {similar.isOffered && (
        <AlertModal
          alertModalText={getSimilarLeagueText(league)}
          cancelText="NO"
          confirmText="YES, JOIN"
          cancelAction={similar.decline}
          confirmAction={similar.accept}
        />
      )}
    </>
  );
}

const noSquads: readonly Squad[] = [];

/** Shows the full fee, since promo codes cannot be used for the similar league. */
const getSimilarLeagueText = ({ entry_fee: fee }: League): string =>
  orZero(fee) > 0
    ? `This league got filled. Want to join a similar League for ${formatIndianCurrency(orZero(fee), true)}?`
    : 'This league got filled. Want to join a similar League?';

interface LeagueCardByTypeProps extends Pick<JoinLeagueProps, 'actions' | 'navigation'> {
  league: League;
  promocode: PromoCodeEntry;
  matchStatus?: MatchStatus;
}

function LeagueCardByType({ navigation, ...card }: LeagueCardByTypeProps) {
  const { league_type: type } = card.league;
  if (type === 'pyramid') return <LeagueCard {...card} navigation={navigation} disabled />;
  return type === 'head_to_head' ? <LeagueCardH2H {...card} /> : <LeagueCardMultiplier {...card} />;
}

const styles = StyleSheet.create({
  header: { flexWrap: 'nowrap', minHeight: 56 },
  page: { gap: 16, padding: 16 },
});
