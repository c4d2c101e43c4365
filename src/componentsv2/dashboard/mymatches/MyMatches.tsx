import { useCallback, useMemo } from 'react';

import { leaguesParams } from '../../../core/leagues/leaguesParams';
import { CRICKET, FOOTBALL, KABADDI, type SportId } from '../../../core/matches/sports';
import type { Match } from '../../../core/records/match';
import type { MatchListScreenProps } from '../../../shell/wrappers';
import { loadOwnMatches } from './loadOwnMatches';
import { MatchList } from './MatchList';
import { getMatchesOfSport } from './myMatches';

interface MyMatchesProps extends Pick<MatchListScreenProps, 'actions' | 'navigation'> {
  /** The matches of all sports. Undefined until loaded. */
  matches?: readonly Match[];
  isLoaded: boolean;
}

const sports = { [CRICKET]: 'cricket', [FOOTBALL]: 'football', [KABADDI]: 'kabaddi' };

export const MyCricketMatches = (props: MyMatchesProps) => (
  <MyMatches {...props} sportId={CRICKET} />
);
export const MyFootballMatches = (props: MyMatchesProps) => (
  <MyMatches {...props} sportId={FOOTBALL} />
);
export const MyKabaddiMatches = (props: MyMatchesProps) => (
  <MyMatches {...props} sportId={KABADDI} />
);

function MyMatches(props: MyMatchesProps & { sportId: SportId }) {
  const { matches, isLoaded, actions, navigation, sportId } = props;
  const sportMatches = useMemo(
    () => matches && getMatchesOfSport(matches, sportId),
    [matches, sportId],
  );

  const open = useCallback(
    (match: Match) =>
      navigation.navigate('Leagues', {
        ...leaguesParams(match),
        ...(sportId === CRICKET && { is_ipl: match.is_ipl }),
        activeTab: 'joined',
        transition: 'bottomTransition',
        fromScreen: 'History',
      }),
    [navigation, sportId],
  );

  return (
    <MatchList
      showsSquads
      matches={sportMatches}
      isLoaded={isLoaded}
      actions={actions}
      onMatchCardPress={open}
      onRefresh={loadOwnMatches}
      description={`You haven't played any ${sports[sportId]} matches`}
    />
  );
}
