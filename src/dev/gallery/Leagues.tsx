/*
 * Mounts the real league tabs on 500 generated leagues, beside a plain list of the same length for
 * comparison. The leagues are dispatched to the app's store before the tabs first render, and the
 * two actions that would load leagues and offers are replaced, so the generated data is what the
 * tabs read.
 */
import { useState } from 'react';
import { Provider } from 'react-redux';

import { type Actions, actions as realActions } from '../../api';
import { LeagueCategoryTabs } from '../../componentsv2/leagues/leaguescomponent/tabs/LeagueCategoryTabs';
import * as t from '../../core/actionTypes';
import type { League } from '../../core/records/league';
import { store } from '../../core/store';
import { createNavigation } from './createNavigation';
import { PlainRows } from './PlainRows';

/**
 * Used in the leagues, the dispatched action and the props of the tabs, which must agree on the
 * match.
 */
const matchId = 1;

const leagues = Array.from({ length: 500 }, (_, index): League => {
  // Runs from 10 to 500 in steps of 10 and then repeats: index 0 gives 10, index 49 gives 500 and
  // index 50 gives 10 again.
  const entry_fee = 10 * ((index % 50) + 1);
  return {
    id: index + 1,
    match_id: matchId,
    league_type: 'pyramid',
    entry_fee,
    winning_amount: 60_000 - 100 * index,
    max_limit: 100,
    total_count: index % 100,
    winning_amount_splitup: {
      isConfirmed: index % 2 === 0,
      multipleEntries: 6,
      totalWinners: 20,
      is_mega_league: index < 5,
    },
  };
});

/**
 * Both resolve to true without touching the store.
 */
const withoutRequests: Partial<Actions> = {
  leaguesByMatchId: async () => true,
  leagueOffer: async () => true,
};
/**
 * The replacements must be spread last, or the real actions would win.
 */
const actions: Actions = { ...realActions, ...withoutRequests };

const navigation = createNavigation('Leagues');

const noop = () => {};

/** The tab "Join" of a match with 500 leagues. */
export function JoinTab() {
  // A state initializer runs during the first render, before the children render, so the tabs find
  // the leagues at once. An effect would run only after they had rendered empty. The state itself
  // is not used.
  useState(() => {
    store.dispatch({
      type: t.LEAGUES_BY_MATCH_ID,
      matchId,
      leaguesData: { leagues, league_types: ['pyramid'], match: { id: matchId } },
    });
  });
  return (
    <Provider store={store}>
      <LeagueCategoryTabs
        {...{ matchId, navigation, actions }}
        sportId={1}
        matchStatus="upcoming"
        showPickSquadModal={noop}
        showTossData={noop}
        isOffersSheetOpen={false}
        closeOffersSheet={noop}
      />
    </Provider>
  );
}

/** Has as many elements as 500 league cards. */
export const PlainLeagues = () => <PlainRows count={500} height={80} textsPerRow={7} />;
