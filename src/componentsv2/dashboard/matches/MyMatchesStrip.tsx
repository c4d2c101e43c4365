import { memo } from 'react';
import { ScrollView } from 'react-native';

import type { Match } from '../../../core/records/match';
import { useHasPainted } from '../../../ui/useHasPainted';
import { MatchCard, type MatchCardProps } from './MatchCard';
import { SeeAllTile } from './SeeAllTile';
import { initialCardCount, stripStyles } from './stripStyles';

interface MyMatchesStripProps extends Pick<MatchCardProps, 'actions' | 'navigation'> {
  /** How many matches the user has played in. */
  liveMatch?: number;
  /** Those that are shown. */
  limitedMatches: readonly Match[];
}

/** The user's running matches and the latest ones that are over. */
export const MyMatchesStrip = memo(function MyMatchesStrip(props: MyMatchesStripProps) {
  const { liveMatch, limitedMatches, actions, navigation } = props;
  const hasPainted = useHasPainted();
  if (!liveMatch) return null;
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
