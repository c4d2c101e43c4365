import { useState } from 'react';
import { StyleSheet } from 'react-native';

import { sameId, type Id } from '../../core/records/id';
import type { Routes } from '../../shell/NavigationService';
import type { LeagueScreenProps } from '../../shell/wrappers';
import { SquadGrid } from '../../ui/game/SquadGrid';
import { useEnsureLoaded } from '../../ui/hooks/useEnsureLoaded';
import { useIfFocused } from '../../ui/hooks/useIfFocused';
import { useMatchBegun } from '../../ui/hooks/useMatchBegun';
import { usePending } from '../../ui/hooks/usePending';
import { FooterButton } from '../../ui/layout/FooterButton';
import { Screen } from '../../ui/layout/Screen';
import { Scroll } from '../../ui/layout/Scroll';
import { LoadingText } from '../../ui/LoadingText';
import { TextView } from '../../ui/TextView';

/** Replaces one of the user's squads in a league by another one. */
export function SwitchSquad(props: LeagueScreenProps<Routes['SwitchSquad']>) {
  const { navigation, actions, leaguesReducer } = props;
  const {
    squadList,
    joinedSquads = [],
    leagueId = '',
    matchId = '',
  } = navigation.state.params ?? {};
  const { squadsByMatchId, joinedLeaguesByMatchId } = leaguesReducer;
  const [selectedId, setSelectedId] = useState<Id>();
  const league = joinedLeaguesByMatchId[matchId]?.find(({ id }) => sameId(id, leagueId));
  const standings = league?.leaderboard;
  const isTooLate = useMatchBegun(matchId);

  // They contain the id of the entry to change.
  useEnsureLoaded(!!standings, async () => {
    if (!league) await actions.joinedLeaguesByMatchId(matchId);
    await actions.squadsByLeagueId(matchId, leagueId);
  });

  const [ifFocused] = useIfFocused();
  const [isSwitching, switchSquad] = usePending(() => {
    if (!standings) return undefined;
    const entry = standings.findLast(({ id }) => sameId(id, squadList?.id));
    return actions.switchSquad(entry?.league_user_team_id, selectedId, squadList?.id, {
      navigate: ifFocused(navigation.leaveFor),
    });
  });

  return (
    <Screen title="Switch Squad">
      <Scroll contentContainerStyle={styles.page}>
        <TextView h3>
          {isTooLate
            ? "Squads can't be switched after the start of the match."
            : 'Select Your Squad'}
        </TextView>
        <SquadGrid
          screen="SwitchSquad"
          matchId={matchId}
          squads={squadsByMatchId[matchId]?.squads}
          isDisabled={(squad) => isTooLate || joinedSquads.some(({ id }) => sameId(id, squad.id))}
          isSelected={({ id }) => sameId(id, selectedId)}
          onPick={setSelectedId}
        />
        {!standings && <LoadingText align="center" contentName="The squads of this league" />}
      </Scroll>
      {isTooLate && !isSwitching ? (
        <FooterButton label="SEE LEAGUE" onPress={navigation.goBack} />
      ) : (
        <FooterButton
          label="SWITCH"
          disabled={selectedId === undefined}
          loading={isSwitching || (!standings && selectedId !== undefined)}
          onPress={switchSquad}
        />
      )}
    </Screen>
  );
}

const styles = StyleSheet.create({ page: { gap: 12, padding: 16 } });
