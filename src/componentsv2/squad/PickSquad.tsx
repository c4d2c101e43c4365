import { useEffect, useMemo, useState } from 'react';

import { continuesSameSquad } from '../../shell/navigation/continuesSameSquad';
import type { LeagueScreenProps } from '../../shell/wrappers';
import type { PickSquadParams } from './rules/pickSquadParams';
import { getSportRules } from './rules/sportRules';
import { SquadContext } from './selection/SquadContext';
import { createSquadState } from './selection/squadReducer';
import { createSquadStore } from './selection/squadStore';
import { SquadBuilder } from './SquadBuilder';

type PickSquadProps = LeagueScreenProps<PickSquadParams>;

/** Builds a squad for a match: a new one, a copy of another, or a saved one anew. */
export function PickSquad(props: PickSquadProps) {
  // Whoever opens it while it lies below other screens gets this same screen, with a squad of his own.
  const { key, params } = props.navigation.state;
  const [session, setSession] = useState({ params, count: 0 });
  if (params !== session.params) {
    const isNewSquad = !continuesSameSquad(key, session.params, params);
    setSession({ params, count: session.count + (isNewSquad ? 1 : 0) });
  }
  return <SquadSession key={session.count} {...props} />;
}

function SquadSession(props: PickSquadProps) {
  const { navigation, leaguesReducer, matchReducer } = props;
  const params = navigation.state.params ?? {};
  const { sportId, matchId = '' } = params;
  const isImpact = !!leaguesReducer.matchData[matchId]?.impact_player_enabled;
  const newCriteria = matchReducer.newCricketSelectionCriteria;
  const rules = useMemo(
    () => getSportRules(sportId, { isImpact, newCriteria }),
    [sportId, isImpact, newCriteria],
  );
  const [squad] = useState(() => createSquadStore(createSquadState(params, rules)));
  useEffect(() => squad.dispatch({ type: 'setRules', rules }), [squad, rules]);

  return (
    <SquadContext value={squad}>
      <SquadBuilder {...props} squad={squad} />
    </SquadContext>
  );
}
