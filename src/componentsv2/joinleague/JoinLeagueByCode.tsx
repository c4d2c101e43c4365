import { useEffect, useEffectEvent, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { notLoadedToast } from '../../api/toast';
import { callAllEvents } from '../../core/analytics';
import { isPlaystoreBuild } from '../../core/config';
import { hasBegun, isOver } from '../../core/matches/matchPhase';
import { eventPrefix } from '../../core/matches/sports';
import { paidPlayBlocker } from '../../core/money/paidPlay';
import type { League } from '../../core/records/league';
import { store } from '../../core/store';
import type { Routes } from '../../shell/navigation/params';
import type { LeagueScreenProps } from '../../shell/wrappers';
import { AadharWarnCard } from '../../ui/account/AadharWarnCard';
import { InputBox } from '../../ui/forms/InputBox';
import { useEnsureLoaded } from '../../ui/hooks/useEnsureLoaded';
import { useIfFocused } from '../../ui/hooks/useIfFocused';
import { useSubmit } from '../../ui/hooks/usePending';
import { AboveKeyboard } from '../../ui/layout/AboveKeyboard';
import { FooterButton } from '../../ui/layout/FooterButton';
import { Screen } from '../../ui/layout/Screen';
import { Scroll } from '../../ui/layout/Scroll';
import { AlertModal } from '../../ui/overlays/AlertModal';
import { WentLive } from '../../ui/overlays/WentLive';
import { TextView } from '../../ui/TextView';
import { getMatchRefusal } from '../leagues/leaguescomponent/gates/joinRefusals';
import { useWhenSquadsLoaded } from '../leagues/leaguescomponent/gates/useWhenSquadsLoaded';
import { useScrollOffset } from '../leagues/leaguescomponent/info/visibleRows';
import { decideCodeJoin } from './bycode/codeJoin';
import { LeagueCodeInfoCard } from './bycode/LeagueCodeInfoCard';
import { useCodeLookup } from './bycode/useCodeLookup';

/** In ms. Lets the alert close before the next screen opens. */
const MODAL_CLOSE_DELAY = 100;

export function JoinLeagueByCode(props: LeagueScreenProps<Routes['JoinLeagueByCode']>) {
  const { navigation, actions, leaguesReducer, commonReducer, userReducer } = props;
  const { params = {} } = navigation.state;
  // `leaguesReducer.matchId` changes when another match is loaded.
  const [initialMatchId] = useState(leaguesReducer.matchId);
  const { matchId = initialMatchId } = params;
  const match = leaguesReducer.matchData[matchId];
  const matchStatus = match?.matchStatus ?? params.matchStatus;
  useEnsureLoaded(!!match, () => actions.matchByMatchId(matchId));

  const initialCode = String(params.leagueCode ?? '');
  const { code, changeCode, league, isChecking, isValid, inputError } = useCodeLookup(
    initialCode,
    actions,
  );
  const [ifFocused] = useIfFocused(code);
  const whenSquadsLoaded = useWhenSquadsLoaded(matchId, actions, code);
  const [scrolled, updateScrolled] = useScrollOffset();
  /** Set if the user has no squad left for the league. */
  const [leagueWithoutSquad, setLeagueWithoutSquad] = useState<League>();

  const hideJoinPrompts = useEffectEvent(() => {
    actions.disableDeepLink();
    actions.hideJoinLeague();
  });
  useEffect(() => hideJoinPrompts(), []);

  const leave = () => {
    actions.showJoinLeague(false);
    navigation.goBack();
  };
  const showRefusal = (title: string, description: string) =>
    actions.showErrorMessage({ title, description, isSuccess: false });

  const enterLeague = (found: League, squads: number) => {
    const isInvited = code === initialCode && !!params.totalJoined;
    const outcome = decideCodeJoin({
      league: found,
      matchId,
      squads,
      totalJoined: isInvited ? params.totalJoined : undefined,
    });
    if (isInvited) callAllEvents('join_league_with_code_success');
    if (outcome === 'join') {
      navigation.navigate('JoinLeague', { league_id: found.id, match_id: matchId });
    } else if (outcome === 'pickSquad') setLeagueWithoutSquad(found);
    else showRefusal('Join League Failed', outcome.refusal);
  };

  const [isJoining, joinLeague] = useSubmit(async () => {
    const sport = params.sportName ?? eventPrefix(match?.sportId);
    callAllEvents(`${sport}_jl_ent_code_join`);
    if (!matchStatus) {
      store.dispatch(notLoadedToast('The match'));
      return;
    }
    if (matchStatus !== 'upcoming') {
      const refusal = isOver(matchStatus) && getMatchRefusal(matchStatus);
      if (refusal) actions.showErrorMessage(refusal);
      else showRefusal('Match open Failed', 'Match already started.');
      return;
    }
    const enterIfFocused = ifFocused(enterLeague);
    await whenSquadsLoaded((squads) =>
      actions.getLeagueByCode(
        'cricket',
        code.trim(),
        (found) => found && enterIfFocused(found, squads),
      ),
    );
  });

  const isBlocked = isPlaystoreBuild && paidPlayBlocker(league ?? {}, userReducer) === 'aadhaar';
  const handlePress = () => {
    if (league && isBlocked) actions.updateAadhaarShakeAnimation(1);
    else joinLeague();
  };

  const createSquad = () => {
    setLeagueWithoutSquad(undefined);
    void actions.getJoinLeagueDetails(code.trim());
    setTimeout(() => {
      navigation.navigate('PickSquad', {
        matchId,
        sportId: match?.sportId,
        leagueCode: leagueWithoutSquad?.id,
      });
    }, MODAL_CLOSE_DELAY);
  };

  return (
    <Screen title="Join League" onBack={leave}>
      <AboveKeyboard>
        <View style={styles.form}>
          <TextView lineHeight={20} mb={8}>
            Please enter league code for <TextView smallBold>{match?.name}</TextView>
          </TextView>
          <InputBox
            type="search"
            name="LeagueId"
            label="League Code"
            min={8}
            value={code}
            onChange={changeCode}
            apiCheck={isChecking}
            searchSuccess={isValid}
            showValidationError={!!inputError}
            validationError={inputError}
            onSubmitEditing={() => isValid && joinLeague()}
          />
        </View>
        <View style={styles.page}>
          <Scroll
            onScroll={updateScrolled}
            scrollEventThrottle={16}
            contentContainerStyle={styles.found}
          >
            {league && (
              <LeagueCodeInfoCard
                {...{ league, matchStatus, actions, navigation, scrolled }}
                promocodeForLeague={leaguesReducer.promocodeForLeague}
              />
            )}
          </Scroll>
        </View>
        <FooterButton
          label="JOIN"
          disabled={!isValid}
          loading={isJoining}
          style={isBlocked && styles.blocked}
          onPress={handlePress}
        />
      </AboveKeyboard>
      <AadharWarnCard
        style={styles.aadhaar}
        shakeAnimation={commonReducer.shakeAnimation}
        actions={actions}
      />
      <WentLive
        matchId={matchId}
        isUpcoming={matchStatus === 'upcoming'}
        hasStarted={hasBegun(matchStatus)}
        matchDate={match?.matchDate}
      />
      {leagueWithoutSquad && (
        <AlertModal
          alertModalText="Create Squad to join a league"
          cancelText="CANCEL"
          confirmText="CREATE"
          cancelAction={() => setLeagueWithoutSquad(undefined)}
          confirmAction={createSquad}
        />
      )}
    </Screen>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1 },
  form: { paddingVertical: 8, paddingHorizontal: 16 },
  found: { paddingTop: 4, paddingHorizontal: 16 },
  blocked: { opacity: 0.6 },
  aadhaar: { bottom: '15%' },
});
