import { View } from 'react-native';

import type { Match } from '../../../core/records/match';
import { Bone } from '../../../ui/Bone';
import { EmptyState } from '../../../ui/EmptyState';
import { List } from '../../../ui/List';
import { JoinedMatchCard, type JoinedMatchCardProps } from './JoinedMatchCard';

interface MatchListProps extends Omit<JoinedMatchCardProps, 'match'> {
  /** Missing until they have been loaded. */
  matches?: readonly Match[];
  /** What it says without any. */
  description: string;
  onRefresh: () => unknown;
}

/** Matches one below the other. */
export const MatchList = ({ matches, description, onRefresh, ...card }: MatchListProps) => (
  <List
    data={matches}
    keyExtractor={({ id }, position) => String(id ?? position)}
    renderItem={({ item }) => <JoinedMatchCard match={item} {...card} />}
    onRefresh={onRefresh}
    contentContainerStyle={{ paddingTop: 12 }}
    shape={
      <View style={{ marginHorizontal: 12, marginBottom: 12 }}>
        <Bone width="100%" height={122} radius={12} />
      </View>
    }
    empty={
      <EmptyState
        imageUrl={require('../../../imagesv2/dashboard/no_matches.svg')}
        description={description}
      />
    }
  />
);
