import { useCallback, useMemo } from 'react';

import { leaguesParams } from '../../../core/leaguesParams';
import type { Match } from '../../../core/records/match';
import type { MatchListScreenProps } from '../../../shell/wrappers';
import { EmptyState } from '../../../ui/EmptyState';
import { List } from '../../../ui/List';
import { JoinedMatchCard } from './JoinedMatchCard';
import { listStyle, matchKey } from './matchList';
import { matchesOfSport } from './myMatches';

type ListProps = Pick<MatchListScreenProps, 'matchReducer' | 'actions' | 'navigation'>;

export const MyCricketMatches = (props: ListProps) => <MyMatches {...props} sportId={1} />;
export const MyFootballMatches = (props: ListProps) => <MyMatches {...props} sportId={2} />;
export const MyKabaddiMatches = (props: ListProps) => <MyMatches {...props} sportId={3} />;

/** The matches of a sport that the user has taken part in. */
function MyMatches(props: ListProps & { sportId: 1 | 2 | 3 }) {
  const { matchReducer, actions, navigation, sportId } = props;
  const { matches } = matchReducer.getLiveMatches;
  const own = useMemo(() => matchesOfSport(matches ?? [], sportId), [matches, sportId]);

  const open = useCallback(
    (match: Match) =>
      navigation.navigate('Leagues', {
        ...leaguesParams(match),
        ...(sportId === 1 && { is_ipl: match.is_ipl }),
        activeTab: 'joined',
        transition: 'bottomTransition',
        fromScreen: 'History',
      }),
    [navigation, sportId],
  );

  return (
    <List
      data={own}
      keyExtractor={matchKey}
      renderItem={({ item }) => (
        <JoinedMatchCard showsSquads match={item} actions={actions} onMatchCardPress={open} />
      )}
      onRefresh={() => Promise.all([actions.getLiveMatches(), actions.getWallet()])}
      contentContainerStyle={listStyle}
      empty={
        <EmptyState
          imageUrl={require('../../../imagesv2/dashboard/no_matches.svg')}
          description="You haven't played any matches"
        />
      }
    />
  );
}
