import dayjs from 'dayjs';
import { useContext, useEffect, useEffectEvent, useState } from 'react';
import { useSelector } from 'react-redux';

import { actions } from '../api';
import type { Id } from '../core/records/id';
import type { RootState } from '../core/store';
import { NavigationContext, useIsFocused } from '../shell/NavigationService';
import { MatchWentLiveModal } from './MatchWentLiveModal';
import { useEnsureLoaded } from './useEnsureLoaded';
import { usePollMatchStart } from './usePollMatchStart';
import { useHasPassed } from './useServerNow';
import { useWhenFocused } from './useWhenFocused';

interface WentLiveProps {
  matchId: Id;
  /** Only who could still join a match that is thought to be coming is surprised. */
  isUpcoming: boolean;
  /** Its record says that nobody can join any more, which may come before its time. */
  hasStarted?: boolean;
  matchDate?: string;
}

const getStartTime = (matchDate?: string) => dayjs(matchDate ?? Number.NaN).valueOf() + 1000;
const getStartKey = (matchId: Id, matchDate?: string) => `${matchId} ${getStartTime(matchDate)}`;

/** The start that the user has read of last. The screens below do not stop him with it again. */
let lastSeenStart = '';
export const markStartAsSeen = (matchId: Id, matchDate?: string): void => {
  lastSeenStart = getStartKey(matchId, matchDate);
};

/**
 * Whether the match has begun while it was looked at, until `hide` is called. Who is in one of its leagues goes
 * on to them instead, and is only told if it was called off.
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
    // Known to have been put off, it is no longer late.
    if (isDue || isUpcoming) setLive(isDue && getStartKey(matchId, matchDate) !== lastSeenStart);
  }
  const hide = () => {
    markStartAsSeen(matchId, matchDate);
    setLive(false);
  };

  /**
   * In a league that is played, which the list may not know yet. Undefined while nobody knows, as when a join is
   * under way.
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
  const navigation = useContext(NavigationContext);
  const isAtLeagues = navigation?.state.routeName === 'Leagues';
  // The screen "Leagues" polls by itself.
  const isPolling = useIsFocused() && isUpcoming && hasJoined && !isAtLeagues;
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
  return [isLive && hasJoined === false, hide];
}

/** Ends the joining once the match has begun, until the user moves on. */
export function WentLive(props: WentLiveProps) {
  const [isLive, hide] = useWentLive(props);
  return isLive && <MatchWentLiveModal matchId={props.matchId} hideDeadlineModal={hide} />;
}
