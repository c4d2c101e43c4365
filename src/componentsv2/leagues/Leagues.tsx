import { memo, useState } from 'react';
import { shallowEqual } from 'react-redux';

import type { LeagueScreenProps } from '../../shell/wrappers';
import type { LeaguesParams } from './leaguesRoute';
import { getReopenParams, isOtherDestination } from './leaguescomponent/opening/reopening';
import { MatchHub } from './MatchHub';

/** Whoever names no match gets the last one. */
const noParams: Partial<LeaguesParams> = {};

/** Everything about one match: its leagues, its lobby, the user's part in it and its score. */
export function Leagues(props: LeagueScreenProps<LeaguesParams>) {
  const { navigation, actions, leaguesReducer } = props;
  const { params: routeParams = noParams } = navigation.state;
  const [opening, setOpening] = useState({ routeParams, params: routeParams, count: 0 });
  const [lastMatchId] = useState(leaguesReducer.matchId);

  // Whoever opens it for something else while it lies below other screens gets it anew.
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

/** Stays as it is while the store changes: whatever it shows selects its own. */
const Hub = memo(MatchHub, shallowEqual);
