import { useState } from 'react';
import { useSelector } from 'react-redux';

import type { Actions } from '../../../../api';
import { callAllEvents } from '../../../../core/analytics';
import { areLineupsDue } from '../../../../core/matches/areLineupsDue';
import type { Id } from '../../../../core/records/id';
import type { MatchStatus } from '../../../../core/records/match';
import { type RootState, store } from '../../../../core/store';
import type { LeaguesParams, LeaguesTab } from '../../leaguesRoute';
import { getAllowedTab, getInitialTab, getTabEvent } from '../tabbar/leaguesTabs';

interface LeaguesTabOptions {
  matchId: Id;
  sportId: Id;
  matchStatus?: MatchStatus;
  params: Partial<LeaguesParams>;
  joinedAt?: number;
  actions: Actions;
}

export function useLeaguesTab(options: LeaguesTabOptions) {
  const { matchId, sportId, matchStatus, params, joinedAt, actions } = options;
  const hasPendingCode =
    useSelector((state: RootState) => state.leaguesReducer.showJoin) && !!params.leagueCode;
  const [tabPhase, setTabPhase] = useState(() => getInitialTab(params));
  // After joining a league from an invitation or the academy, the user sees the joined leagues.
  const [lastJoin, setLastJoin] = useState(joinedAt);
  if (joinedAt && joinedAt !== lastJoin) {
    setLastJoin(joinedAt);
    const isInvited = params.fromComponent === 'chat' && !lastJoin;
    if (isInvited || tabPhase === 'academy') setTabPhase('joined');
  }
  const allowedTab = getAllowedTab(tabPhase, matchStatus, hasPendingCode);
  if (allowedTab !== tabPhase) setTabPhase(allowedTab);

  const onTabChange = (tab: LeaguesTab) => {
    setTabPhase(tab);
    if (tab === 'joined') void actions.joinedLeaguesByMatchId(matchId);
    const { leaguesReducer, userReducer } = store.getState();
    const { matchDate } = leaguesReducer.matchData[matchId] ?? {};
    if (matchStatus === 'upcoming' && matchDate && areLineupsDue(matchDate)) {
      void actions.matchByMatchId(matchId);
    }
    const event = getTabEvent(tab, matchStatus, sportId);
    if (event) callAllEvents(event, userReducer.userData.id);
    void actions.getunreadAcademyArticles(matchId);
  };

  return { tabPhase: allowedTab, setTabPhase, onTabChange };
}
