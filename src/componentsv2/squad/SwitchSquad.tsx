import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { sameId } from '../../core/records/id';
import type { Squad } from '../../core/records/squad';
import type { Routes } from '../../shell/NavigationService';
import type { LeagueScreenProps } from '../../shell/wrappers';
import { Button } from '../../ui/Button';
import { palette } from '../../ui/palette';
import { Screen } from '../../ui/Screen';
import { Scroll } from '../../ui/Scroll';
import { SquadSelectCard } from '../../ui/SquadSelectCard';
import { TextView } from '../../ui/TextView';
import { usePending } from '../../ui/usePending';
import { useWanted } from '../../ui/useWanted';

/** Puts another of the user's squads into a league, in the place of one that is there. */
export function SwitchSquad(props: LeagueScreenProps<Routes['SwitchSquad']>) {
  const { navigation, actions, leaguesReducer } = props;
  const { squadList, joinedSquads = [], leagueId, matchId = '' } = navigation.state.params ?? {};
  const { squadsByMatchId, joinedLeaguesByMatchId } = leaguesReducer;
  const [selectedSquad, setSelectedSquad] = useState<Squad>();

  const [wanted] = useWanted();
  const [isSwitching, switchSquad] = usePending(() => {
    const league = joinedLeaguesByMatchId[matchId]?.find(({ id }) => sameId(id, leagueId));
    const entry = league?.leaderboard?.findLast(({ id }) => sameId(id, squadList?.id));
    return actions.switchSquad(entry?.league_user_team_id, selectedSquad?.id, squadList?.id, {
      navigate: wanted(navigation.navigate),
    });
  });

  return (
    <Screen title="Switch Squad">
      <Scroll contentContainerStyle={styles.page}>
        <TextView h3>Select Your Squad</TextView>
        <View style={styles.squads}>
          {squadsByMatchId[matchId]?.squads?.map((squad) => (
            <SquadSelectCard
              key={squad.id}
              screen="SwitchSquad"
              squad={squad}
              superSub={squad.super_sub_player}
              disabled={joinedSquads.some(({ id }) => sameId(id, squad.id))}
              isSelected={sameId(squad.id, selectedSquad?.id)}
              onSelectionChange={() => setSelectedSquad(squad)}
            />
          ))}
        </View>
      </Scroll>
      <View style={styles.dock}>
        <Button
          primary
          borderRadius={25}
          disabled={!selectedSquad}
          loading={isSwitching}
          onPress={switchSquad}
        >
          <TextView btnLight>SWITCH</TextView>
        </Button>
      </View>
    </Screen>
  );
}

const styles = StyleSheet.create({
  page: { gap: 12, padding: 16 },
  squads: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'space-between', rowGap: 12 },
  dock: {
    padding: 16,
    borderTopWidth: 1,
    borderTopColor: palette.hairline,
  },
});
