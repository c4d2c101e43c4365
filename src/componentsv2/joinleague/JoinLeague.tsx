import { useEffect, useEffectEvent, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { formatIndianCurrency } from '../../core/currency';
import { entryFeeSplit } from '../../core/entryFeeSplit';
import { hasBegun } from '../../core/matchPhase';
import { orZero } from '../../core/lists';
import { isPaidLeague } from '../../core/paidPlay';
import {
  getCodeAppliedTo,
  getCurrentPromoCode,
  getPromocode,
  promoContext,
} from '../../core/promoCodes';
import type { Id } from '../../core/records/id';
import type { League } from '../../core/records/league';
import type { MatchData, MatchStatus } from '../../core/records/match';
import type { PromoCodeEntry } from '../../core/records/offers';
import type { Squad } from '../../core/records/squad';
import type { Routes } from '../../shell/navigation/params';
import type { LeagueScreenProps } from '../../shell/wrappers';
import { AadharWarnCard } from '../../ui/AadharWarnCard';
import { AlertModal } from '../../ui/AlertModal';
import { BackButton } from '../../ui/BackButton';
import { Button } from '../../ui/Button';
import { Container } from '../../ui/Container';
import { Body, Header, Left, Right } from '../../ui/Header';
import { Loader } from '../../ui/Loader';
import { LoadingText, StillChecking } from '../../ui/LoadingText';
import { NotLoaded } from '../../ui/NotLoaded';
import { palette } from '../../ui/palette';
import { ScreenToast } from '../../ui/ScreenToast';
import { Scroll } from '../../ui/Scroll';
import { TalkBubbleTooltip } from '../../ui/TalkBubbleTooltip';
import { TooltipStepHeader } from '../../ui/TooltipStepHeader';
import { useBackButton } from '../../ui/useBackButton';
import { useWaitWithTimeout } from '../../ui/useWaitWithTimeout';
import { usePending } from '../../ui/usePending';
import { useServerNow } from '../../ui/useServerNow';
import { useEnsureLoaded } from '../../ui/useEnsureLoaded';
import { WentLive } from '../../ui/WentLive';
import { LeagueCard } from '../leagues/leaguescomponent/card/LeagueCard';
import { LeagueCardH2H } from '../leagues/leaguescomponent/card/LeagueCardH2H';
import { LeagueCardMultiplier } from '../leagues/leaguescomponent/card/LeagueCardMultiplier';
import { getJoinRefusal } from '../leagues/leaguescomponent/gates/joinRefusals';
import { LiveMatchHeader } from '../leagues/leaguescomponent/header/LiveMatchHeader';
import { UpcomingMatchHeader } from '../leagues/leaguescomponent/header/UpcomingMatchHeader';
import { LeagueInfoModal } from '../leagues/leaguescomponent/info/LeagueInfoModal';
import { LegalNote } from './choice/LegalNote';
import { allowsMultipleEntries } from './choice/squadChoice';
import { SquadChoice } from './choice/SquadChoice';
import { useSquadChoice } from './choice/useSquadChoice';
import { EntryFeeCard } from './fee/EntryFeeCard';
import { FreeEntryBar } from './fee/FreeEntryBar';
import { FreeEntryHints } from './fee/FreeEntryHints';
import { getJoinButtonAction, getJoinButtonText } from './fee/joinButton';
import { PromoAppliedModal } from './fee/PromoAppliedModal';
import { getMatchScreenParams } from './joining/getMatchScreenParams';
import { useJoin } from './joining/useJoin';
import { useLeagueToJoin } from './joining/useLeagueToJoin';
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
  const currentCode = getCurrentPromoCode(league, leaguesReducer);
  const isWaitingForCode = useWaitWithTimeout(
    isFresh && !currentCode && isPaidLeague(league) && !leaguesReducer.havePromoCodesFailed,
  );
  // The codes of the league cards were loaded earlier.
  const code = currentCode ?? getPromocode(league, leaguesReducer.promocodeForLeague);
  const codeExpiry = Date.parse(code?.expiry_date ?? '');
  const hasCodeExpired = codeExpiry <= useServerNow([codeExpiry]);
  const appliedPromoCode = !code || hasCodeExpired ? noCode : code;
  const isFeeKnown = isFresh && !isWaitingForCode;
  const isReady = isFeeKnown && !!props.squads;
  const justAppliedCode = getCodeAppliedTo(league.id, leaguesReducer.appliedPromoCode);
  const isTour = userReducer.tooltipCoachMarkStatus;
  const [tappedSlot, setTappedSlot] = useState<number>();

  const choice = useSquadChoice(league, squads, isFresh);
  const { chosen } = choice;
  const split = entryFeeSplit(league, chosen.length, appliedPromoCode);
  const isBlocked = getJoinButtonAction(league, split, userReducer).outcome === 'aadhaar';
  const refusal = getJoinRefusal(league, chosen.length);
  const isFree = split.entryFeeAfterDiscount === 'FREE' || split.entryFeeAfterDiscount === 0;

  const { isJoining, isBusy, join, isFull, rejoin, declineRejoin } = useJoin({
    league,
    match,
    split,
    squads: chosen,
    promoCode: appliedPromoCode,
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

  const codeContext = promoContext(league);
  const [isRemovingCode, removeCode] = usePending(() =>
    actions.modifyPromoCode(appliedPromoCode.id ?? '', codeContext),
  );
  const loadCodes = () => actions.getPromoCodes(codeContext);
  // Delayed, since loading the league also loads its codes.
  useEnsureLoaded(!!currentCode, loadCodes, true);
  // If the match has been postponed, its codes expire later.
  const reloadCodes = useEffectEvent(loadCodes);
  useEffect(() => {
    if (hasCodeExpired) void reloadCodes();
  }, [hasCodeExpired]);

  return (
    <>
      <Scroll contentContainerStyle={styles.page}>
        <LeagueCardByType
          {...{ league, actions, navigation }}
          promocode={appliedPromoCode}
          matchStatus={match?.matchStatus}
        />
        <EntryFeeCard
          bonus={split.bonus}
          unutilized={split.unutilized}
          withdrawal={split.withdrawal}
          availableBonusAmount={league.wallet_bonus_amount}
          availableUnutilizedAmount={league.wallet_unutilized_amount}
          availableWithdrawalAmount={league.wallet_withdrawal_amount}
          appliedPromoCode={appliedPromoCode}
          applyPromoCodePressed={
            appliedPromoCode.id === undefined
              ? () => navigation.navigate('PromoCode', { leagueData: league })
              : removeCode
          }
          isRemovingCode={isRemovingCode}
        />
        <SquadChoice
          matchId={matchId}
          league={league}
          squads={squads}
          chosen={chosen}
          onToggle={(id) => changeChoice(choice.withToggled(id))}
          onToggleAll={() => changeChoice(choice.withAllToggled())}
          isAllChosen={choice.isAllChosen}
        />
        <LegalNote />
      </Scroll>

      <AadharWarnCard isDocked shakeAnimation={commonReducer.shakeAnimation} actions={actions} />
      <View style={styles.dock}>
        <FreeEntryHints
          nextSlot={Number(league.total_joined_squads) || 0}
          isFree={isFree}
          tappedSlot={tappedSlot}
          onHintEnd={() => setTappedSlot(undefined)}
        />
        {allowsMultipleEntries(league) && (
          <FreeEntryBar
            leagueData={{ ...league, currentSelected: chosen.length }}
            appliedPromoCode={appliedPromoCode}
            changeText={setTappedSlot}
          />
        )}
        {isTour && (
          <TalkBubbleTooltip
            text="Tap here to join the league"
            placement="bottom"
            width={180}
            arrow={styles.arrow}
            delay={10}
            style={styles.hint}
          />
        )}
        <View style={styles.button}>
          {isJoining && <StillChecking mb={8} />}
          {!isReady && !isJoining && (
            <LoadingText
              extraSmall
              align="center"
              mb={8}
              contentName={isFeeKnown ? 'Your squads' : 'The entry fee'}
            />
          )}
          <Button
            primary
            enablethrottle
            disabled={chosen.length === 0 || hasBegun(match?.matchStatus)}
            loading={isJoining || isBusy || !isReady}
            shimmerAnimation={isTour}
            style={isBlocked && styles.blocked}
            label={
              refusal?.title.toUpperCase() ??
              (choice.hasToChoose ? 'CHOOSE A SQUAD' : getJoinButtonText(league, split))
            }
            onPress={isReady ? join : undefined}
          />
        </View>
      </View>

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
      {isFull && (
        <AlertModal
          alertModalText={getSimilarLeagueText(league)}
          cancelText="NO"
          confirmText="YES, JOIN"
          cancelAction={declineRejoin}
          confirmAction={rejoin}
        />
      )}
    </>
  );
}

const noCode: PromoCodeEntry = {};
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
  dock: {
    borderTopWidth: StyleSheet.hairlineWidth,
    borderTopColor: palette.divider,
  },
  arrow: { right: 80 },
  hint: { position: 'absolute', right: 16, bottom: 66, zIndex: 10 },
  button: { paddingVertical: 12, paddingHorizontal: 16 },
  blocked: { opacity: 0.5 },
});
