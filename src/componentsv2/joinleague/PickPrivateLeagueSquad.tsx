import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { type Id, sameId } from '../../core/records/id';
import type { Routes } from '../../shell/navigation/params';
import type { LeagueScreenProps } from '../../shell/wrappers';
import { SquadGrid } from '../../ui/game/SquadGrid';
import { useEnsureLoaded } from '../../ui/hooks/useEnsureLoaded';
import { TextView } from '../../ui/TextView';
import { LegalNote } from './choice/LegalNote';
import { buildPracticeLeagueRequest } from './privateleague/privateLeague';
import { PrivateLeagueScreen } from './privateleague/PrivateLeagueScreen';
import { useCreateLeague } from './privateleague/useCreateLeague';

/** Practice leagues are created here. Leagues for cash need the form of the next step. */
export function PickPrivateLeagueSquad(props: LeagueScreenProps<Routes['PickPrivateLeagueSquad']>) {
  const { navigation, actions, leaguesReducer } = props;
  const { matchId = '', selectedLeague, leagueName = '' } = navigation.state.params ?? {};
  const { squads } = leaguesReducer.squadsByMatchId[matchId] ?? {};
  useEnsureLoaded(!!squads, () => actions.mySquadsByMatchId(matchId));
  const [picked, setPicked] = useState<Id>();
  const chosen = picked ?? squads?.[0]?.id;
  const isPractice = selectedLeague === 'Practice';

  const matchStatus = leaguesReducer.matchData[matchId]?.matchStatus;
  const [isCreating, createLeague] = useCreateLeague(
    { actions, navigation, matchStatus },
    buildPracticeLeagueRequest(leagueName, matchId, chosen),
  );
  const openNextStep = () =>
    navigation.navigate('CreatePrivateLeague', {
      selectedSquad: chosen,
      selectedLeague,
      matchId,
      leagueName,
    });

  return (
    <PrivateLeagueScreen
      step={3}
      matchId={matchId}
      label={isPractice ? 'CREATE' : 'NEXT'}
      disabled={chosen === undefined}
      loading={isCreating}
      onNext={isPractice ? createLeague : openNextStep}
    >
      <TextView h1 align="center" mt={8} mb={16} accessibilityRole="header">
        With which squad you want{'\n'}to play in this league ?
      </TextView>
      <TextView light mb={8}>
        Select your squad
      </TextView>
      <View style={styles.squads}>
        <SquadGrid
          isSingleEntryLeague
          matchId={matchId}
          squads={squads}
          isDisabled={({ isAlreadyJoined }) => !!isAlreadyJoined}
          isSelected={({ id }) => sameId(id, chosen)}
          onPick={setPicked}
        />
      </View>
      <LegalNote />
    </PrivateLeagueScreen>
  );
}

const styles = StyleSheet.create({
  squads: { marginBottom: 12 },
});
