import { View } from 'react-native';

import type { Match } from '../../../core/records/match';
import { EmptyState } from '../../../ui/EmptyState';
import { List } from '../../../ui/layout/List';
import { NotLoaded } from '../../../ui/NotLoaded';
import { SkeletonBlock } from '../../../ui/SkeletonBlock';
import { JoinedMatchCard, type JoinedMatchCardProps } from './JoinedMatchCard';

interface MatchListProps extends Omit<JoinedMatchCardProps, 'match'> {
  /** Undefined until loaded. */
  matches?: readonly Match[];
  /** True after the first request, even if it has failed. */
  isLoaded: boolean;
  /** The text for an empty list. */
  description: string;
  onRefresh: () => unknown;
}

const noMatches = require('../../../imagesv2/dashboard/no_matches.svg') as number;

export const MatchList = ({
  matches,
  isLoaded,
  description,
  onRefresh,
  ...card
}: MatchListProps) => (
  <List
    data={matches ?? (isLoaded ? [] : undefined)}
    keyExtractor={({ id }, position) => String(id ?? position)}
    renderItem={({ item }) => <JoinedMatchCard match={item} {...card} />}
    onRefresh={onRefresh}
    contentContainerStyle={{ paddingTop: 12 }}
    skeleton={
      <View style={{ marginHorizontal: 12, marginBottom: 12 }}>
        <SkeletonBlock width="100%" height={122} radius={12} />
      </View>
    }
    empty={
      matches ? (
        <EmptyState imageUrl={noMatches} description={description} />
      ) : (
        <NotLoaded imageUrl={noMatches} contentName="the matches" onRetry={onRefresh} />
      )
    }
  />
);
