import dayjs from 'dayjs';
import { useContext, useEffect, useEffectEvent, useState } from 'react';
import { useSelector } from 'react-redux';

import { actions } from '../../api';
import type { Id } from '../../core/records/id';
import type { RootState } from '../../core/store';
import { NavigationContext, useIsFocused } from '../../shell/NavigationService';
import { useEnsureLoaded } from '../hooks/useEnsureLoaded';
import { usePollMatchStart } from '../hooks/usePollMatchStart';
import { useHasPassed } from '../hooks/useServerNow';
import { useWhenFocused } from '../hooks/useWhenFocused';
import { MatchWentLiveModal } from './MatchWentLiveModal';

interface WentLiveProps {
  matchId: Id;
  /** True while the match can still be joined, as far as the app knows. */
  isUpcoming: boolean;
  /** True if the match can no longer be joined, which may be before its start time. */
  hasStarted?: boolean;
  matchDate?: string;
}

const getStartTime = (matchDate?: string) => dayjs(matchDate ?? Number.NaN).valueOf() + 1000;
const getStartKey = (matchId: Id, matchDate?: string) => `${matchId} ${getStartTime(matchDate)}`;

/** The last start that the user has seen. Screens below don't report it again. */
let lastSeenStart = '';
export const markStartAsSeen = (matchId: Id, matchDate?: string): void => {
  lastSeenStart = getStartKey(matchId, matchDate);
};

/**
 * True if the match has begun while the user was viewing it, until `hide` is called. Users who have
 * joined a league go to their leagues instead, unless the match was cancelled.
 */
export function useWentLive({
  matchId,
  isUpcoming,
  hasStarted,
  matchDate,
}: WentLiveProps): [boolean, hide: () => void] {
  const isLate = useHasPassed(getStartTime(matchDate)) && isUpcoming;
  const [wasUpcoming, setWasUpcoming] = useState(isUpcoming);
  if (!hasStarted && isUpcoming !== wasUpcoming) setWasUpcoming(isUpcoming);
  const isDue = isLate || (!!hasStarted && wasUpcoming);
  const [wasDue, setWasDue] = useState(false);
  const [isLive, setLive] = useState(false);
  if (isDue !== wasDue) {
    setWasDue(isDue);
    setLive(isDue && getStartKey(matchId, matchDate) !== lastSeenStart);
  }
  const hide = () => {
    markStartAsSeen(matchId, matchDate);
    setLive(false);
  };

  /**
   * True if the user has joined a league, even if the list doesn't contain it yet. Undefined if
   * unknown, such as while a join is in progress.
   */
  const hasJoined = useSelector(({ leaguesReducer }: RootState) => {
    const leagues = leaguesReducer.joinedLeaguesByMatchId[matchId];
    if (leaguesReducer.matchData[matchId]?.matchStatus === 'cancelled') return false;
    if (leaguesReducer.isLeagueAwaited[matchId] || leagues?.[0]) return true;
    return leagues && !leaguesReducer.joinLeagueLoading ? false : undefined;
  });
  useEnsureLoaded(!isLive || hasJoined !== undefined, () =>
    actions.joinedLeaguesByMatchId(matchId),
  );
  const isReported = isLive && hasJoined === false;
  const navigation = useContext(NavigationContext);
  const isAtLeagues = navigation?.state.routeName === 'Leagues';
  // The screen "Leagues" polls itself.
  const isPolling = useIsFocused() && isUpcoming && !isReported && !isAtLeagues;
  usePollMatchStart(matchId, isPolling ? 'upcoming' : undefined, matchDate, actions);
  const whenFocused = useWhenFocused();
  const openLeagues = useEffectEvent(() => {
    if (isAtLeagues) return;
    whenFocused(() => navigation?.leaveFor('Leagues', { matchId, activeTab: 'joined' }));
  });
  const shouldOpenLeagues = isLive && hasStarted && hasJoined;
  useEffect(() => {
    if (shouldOpenLeagues) openLeagues();
  }, [shouldOpenLeagues]);
  return [isReported, hide];
}

export function WentLive(props: WentLiveProps) {
  const [isLive, hide] = useWentLive(props);
  return isLive && <MatchWentLiveModal matchId={props.matchId} hideDeadlineModal={hide} />;
}
