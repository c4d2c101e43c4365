import { memo, useState } from 'react';
import { shallowEqual } from 'react-redux';

import type { LeagueScreenProps } from '../../shell/wrappers';
import { getReopenParams, isOtherDestination } from './leaguescomponent/opening/reopening';
import type { LeaguesParams } from './leaguesRoute';
import { MatchHub } from './MatchHub';

const noParams: Partial<LeaguesParams> = {};

/** The screen of one match: its leagues, lobby, squads and score. */
export function Leagues(props: LeagueScreenProps<LeaguesParams>) {
  const { navigation, actions, leaguesReducer } = props;
  const { params: routeParams = noParams } = navigation.state;
  const [opening, setOpening] = useState({ routeParams, params: routeParams, count: 0 });
  const [lastMatchId] = useState(leaguesReducer.matchId);

  // For another match, tab or league, the screen is mounted again.
  if (routeParams !== opening.routeParams) {
    const { params, count } = opening;
    const isNew = isOtherDestination(opening.routeParams, routeParams);
    setOpening({
      routeParams,
      params: isNew ? getReopenParams(opening.routeParams, routeParams) : params,
      count: isNew ? count + 1 : count,
    });
  }
  const { params, count } = opening;
  const { matchId = lastMatchId } = params;
  return <Hub key={count} {...{ matchId, params, navigation, actions }} />;
}

/** Memoized, since `Leagues` re-renders with each change of the store. */
const Hub = memo(MatchHub, shallowEqual);
