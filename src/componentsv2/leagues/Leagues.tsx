import { memo, useState } from 'react';
import { shallowEqual } from 'react-redux';

import type { LeagueScreenProps } from '../../shell/wrappers';
import type { LeaguesParams } from './leaguesRoute';
import { MatchHub } from './MatchHub';

/** Everything about one match: its leagues, its lobby, the user's part in it and its score. */
export function Leagues(props: LeagueScreenProps<LeaguesParams>) {
  const { navigation, actions, leaguesReducer } = props;
  const [lastMatchId] = useState(leaguesReducer.matchId);
  const { matchId = lastMatchId, activeTab, leagueCode, league_id } = navigation.state.params ?? {};
  // Whoever opens it for something else while it lies below other screens gets it anew.
  const purpose = [matchId, activeTab, leagueCode, league_id].join();
  return <Hub key={purpose} {...{ matchId, navigation, actions }} />;
}

/** Stays as it is while the store changes: whatever it shows selects its own. */
const Hub = memo(MatchHub, shallowEqual);
