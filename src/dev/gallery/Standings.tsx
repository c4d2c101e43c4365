/*
 * Runs the real standings component on 5,000 made-up squads in the app's own store. The first
 * render puts a joined league and its standings into the store, and the component then reads the
 * league through a selector, as it would with server data. Each press of the update button
 * dispatches a complete new list, so the cost of a live update can be seen. The actions that would
 * request squads are replaced, which leaves the dispatches here as the source of the list.
 */
import { useState } from 'react';
import { Provider, useSelector } from 'react-redux';

import { type Actions, actions as realActions } from '../../api';
import { LeagueStandings } from '../../componentsv2/standings/details/LeagueStandings';
import { joinedLeague } from '../../componentsv2/standings/details/useStandings';
import * as t from '../../core/actionTypes';
import type { LeagueEntry } from '../../core/records/league';
import { type RootState, store } from '../../core/store';
import { createNavigation } from './createNavigation';
import { LiveUpdateButton } from './LiveUpdateButton';
import { PlainRows } from './PlainRows';
import { sampleAvatar } from './sampleAvatar';

/**
 * The same pair goes into the standings action, the selector and the component's leagueKey. It has
 * to agree with the ids in loadLeague, or the selector would look for another league.
 */
const league = { matchId: 1, leagueId: 1 };

/** The standings after a number of live updates, which each give points to one squad. */
const standingsAt = (time: number): LeagueEntry[] =>
  Array.from({ length: 5000 }, (_, index) => ({
    id: index + 1,
    user_id: index + 1,
    user_profile_name: `Player ${index + 1}`,
    profile_photo_small: sampleAvatar,
    team_name: 'Squad 1',
    rank: index + 1,
    total_points: 6000 - index + (index === 2 ? time / 2 : 0),
    squad: [1, 2, 3, 4, 5, 6, 7, 8, 9, 10, 11],
    captain: 1,
    vice_captain: 2,
  }));

/**
 * Both resolve at once with undefined and dispatch nothing, so the generated list isn't replaced
 * by an answer from the server.
 */
const withoutRequests: Partial<Actions> = {
  squadsByLeagueId: async () => undefined,
  addToSquadsByLeagueId: async () => undefined,
};
/**
 * The replacements are spread last so that they win over the real actions of the same name.
 */
const actions: Actions = { ...realActions, ...withoutRequests };

const navigation = createNavigation('LeagueDetails');

const noop = () => {};

/**
 * Builds all entries anew. Only the third squad's points depend on time: 5998 at time 0, 5998.5 at
 * time 1 and 6000 at time 4, level with the first squad. Its rank field stays 3.
 */
function storeStandings(time: number): void {
  store.dispatch({
    type: t.SQUADS_BY_LEAGUE_ID,
    ...league,
    leagueData: standingsAt(time),
  });
}

function StoredStandings() {
  const joined = useSelector((state: RootState) => joinedLeague(state, league));
  return (
    <LeagueStandings
      matchId={1}
      sportId={1}
      matchStatus="ongoing"
      leagueKey={league}
      league={joined}
      isInStore
      showPickSquad={noop}
      {...{ actions, navigation }}
    />
  );
}

/** Keeps the league loaded when the page is opened again. */
let isLoaded = false;

/**
 * The flag is outside the component because the store outlives it too. A second call returns early
 * and keeps the standings that earlier updates left there.
 */
function loadLeague(): void {
  if (isLoaded) return;
  isLoaded = true;
  const leagues = [{ id: 1, league_type: 'pyramid', winning_amount_splitup: { totalWinners: 9 } }];
  const leaguesData = { leagues, match: { id: 1, match_status: 'ongoing' as const } };
  store.dispatch({ type: t.JOINED_LEAGUES_BY_MATCH_ID, matchId: 1, leaguesData });
  storeStandings(0);
}

/** Live standings with 5,000 squads. */
export function Standings() {
  // The initializer runs during the first render, before StoredStandings is rendered and selects
  // the league. Time 0 is stored by then, so the first update uses 1.
  const [time, setTime] = useState(() => {
    loadLeague();
    return 1;
  });
  const updateStandings = () => {
    storeStandings(time);
    setTime(time + 1);
  };
  return (
    <Provider store={store}>
      <LiveUpdateButton onPress={updateStandings} />
      <StoredStandings />
    </Provider>
  );
}

/** Has as many elements as 5,000 rows of the standings. */
export const PlainStandings = () => <PlainRows count={5000} height={56} textsPerRow={4} />;
