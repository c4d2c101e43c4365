/*
 * Draws the invitations for a match from the store: a title with their number, then a card for
 * each. It requests nothing, so the caller has to load the list, and it hands the navigation, the
 * actions and the user's props straight on to the cards.
 */
import { StyleSheet, View } from 'react-native';
import { useSelector } from 'react-redux';

import type { RootState } from '../../../../core/store';
import { Badge } from '../../../../ui/Badge';
import { TextView } from '../../../../ui/TextView';
import { LeagueCard, type LeagueCardProps } from '../card/LeagueCard';
import type { SceneProps } from '../scenes/sceneProps';

/**
 * These props take their types from the scene and the card, so they follow changes made there.
 */
interface RivalChallengesProps
  extends
    Pick<SceneProps, 'matchId' | 'navigation' | 'actions'>,
    Pick<LeagueCardProps, 'userId' | 'showPickSquadModal'> {}

/**
 * Lists the leagues of a match to which rivals invite the user. Renders nothing if there are none.
 */
export function RivalChallenges({ matchId, ...rest }: RivalChallengesProps) {
  // Selects the whole slice, so the list renders again on each change in it.
  const { invitedLeagues, matchData } = useSelector((state: RootState) => state.leaguesReducer);
  // A match without an entry is treated like one with an empty list.
  const leagues = invitedLeagues[matchId] ?? [];
  if (leagues.length === 0) return null;

  return (
    <>
      <View style={styles.title}>
        <TextView h3>Rival Challenges</TextView>
        <Badge danger count={leagues.length} />
      </View>
      {leagues.map((league) => (
        <LeagueCard
          key={league.id}
          {...rest}
          league={league}
          from="inviteLeague"
          isNarrow
          matchStatus={matchData[matchId]?.matchStatus}
        />
      ))}
    </>
  );
}

const styles = StyleSheet.create({
  title: { flexDirection: 'row', alignItems: 'center', gap: 8 },
});
