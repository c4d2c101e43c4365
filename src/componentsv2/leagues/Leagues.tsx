import { memo, useState } from 'react';
import { shallowEqual } from 'react-redux';

import type { LeagueScreenProps } from '../../shell/wrappers';
import type { LeaguesParams } from './leaguesRoute';
import { getReopenParams, isOtherDestination } from './leaguescomponent/opening/reopening';
import { MatchHub } from './MatchHub';

/** Whoever names no match gets the last one. */
const nothing: Partial<LeaguesParams> = {};

/** Everything about one match: its leagues, its lobby, the user's part in it and its score. */
export function Leagues(props: LeagueScreenProps<LeaguesParams>) {
  const { navigation, actions, leaguesReducer } = props;
  const { params: given = nothing } = navigation.state;
  const [opening, setOpening] = useState({ given, params: given, count: 0 });
  const [lastMatchId] = useState(leaguesReducer.matchId);

  // Whoever opens it for something else while it lies below other screens gets it anew.
  if (given !== opening.given) {
    const { params, count } = opening;
    const isNew = isOtherDestination(opening.given, given);
    setOpening({
      given,
      params: isNew ? getReopenParams(opening.given, given) : params,
      count: isNew ? count + 1 : count,
    });
  }
  const { params, count } = opening;
  const { matchId = lastMatchId } = params;
  return <Hub key={count} {...{ matchId, params, navigation, actions }} />;
}

/** Stays as it is while the store changes: whatever it shows selects its own. */
const Hub = memo(MatchHub, shallowEqual);
