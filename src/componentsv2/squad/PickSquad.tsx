/*
 * Turns the params of the route into one squad store and shows the builder on top of it. The outer
 * component decides whether new params continue the current session. The inner one derives the
 * rules, creates the store and shares it through context and as a prop.
 */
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

/** Creates a squad, copies one, or edits a saved one. */
export function PickSquad(props: PickSquadProps) {
  // If the screen is open already, a navigation to it only changes its params. They may be for
  // another squad.
  const { key, params } = props.navigation.state;
  const [session, setSession] = useState({ params, count: 0 });
  // Setting state during render makes React render again before it shows a stale squad. A raised
  // count changes the key, which remounts the session with a new store; otherwise the picks are
  // kept.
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
  // The initialiser runs once per mount, so later rules reach the store through the effect below.
  const [squad] = useState(() => createSquadStore(createSquadState(params, rules)));
  useEffect(() => squad.dispatch({ type: 'setRules', rules }), [squad, rules]);

  return (
    <SquadContext value={squad}>
      <SquadBuilder {...props} squad={squad} />
    </SquadContext>
  );
}
