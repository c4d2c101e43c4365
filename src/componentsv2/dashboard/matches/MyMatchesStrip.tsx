/*
 * Shows the user's joined matches as a horizontal row of cards, or nothing if the user has joined
 * none. To make the first paint cheaper, it starts with a few cards and adds the rest once
 * useHasPainted reports true.
 */
import { memo } from 'react';
import { ScrollView } from 'react-native';

import type { Match } from '../../../core/records/match';
import { useHasPainted } from '../../../ui/hooks/useHasPainted';
import { MatchCard, type MatchCardProps } from './MatchCard';
import { SeeAllTile } from './SeeAllTile';
import { initialCardCount, stripStyles } from './stripStyles';

interface MyMatchesStripProps extends Pick<MatchCardProps, 'actions' | 'navigation'> {
  /** Number of all matches that the user has joined. */
  liveMatch?: number;
  /** The matches to show. */
  limitedMatches: readonly Match[];
}

export const MyMatchesStrip = memo(function MyMatchesStrip(props: MyMatchesStripProps) {
  const { liveMatch, limitedMatches, actions, navigation } = props;
  // Called before the early return, since React needs the same hooks in the same order on every
  // render.
  const hasPainted = useHasPainted();
  // Covers both zero and a count that is still undefined.
  if (!liveMatch) return null;
  // An end of undefined makes slice return the whole list. The tile depends on the length of the
  // list passed in, not on liveMatch or on the cards drawn so far: it is there from four matches
  // on, even before the first paint.
  return (
    <ScrollView
      horizontal
      showsHorizontalScrollIndicator={false}
      style={stripStyles.strip}
      contentContainerStyle={stripStyles.cards}
    >
      {limitedMatches.slice(0, hasPainted ? undefined : initialCardCount).map((match, position) => (
        <MatchCard
          key={match.id ?? position}
          match={match}
          actions={actions}
          navigation={navigation}
        />
      ))}
      {limitedMatches.length > 3 && <SeeAllTile onPress={() => navigation.navigate('History')} />}
    </ScrollView>
  );
});
