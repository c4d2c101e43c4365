import type { Actions } from '../api';
import type { Id } from '../core/records/id';
import { loadWithJitter } from './loadWithJitter';

export type CountDownMode =
  | 'Matchheader'
  | 'MatchCard'
  | 'streaks'
  | 'DailyCheckin'
  | 'DailyCheckinExpiry'
  | 'promoCode'
  | 'bonustree';

type Asked =
  | 'matchByMatchId'
  | 'getUpcomingMatches'
  | 'getLiveMatches'
  | 'getBonusTree'
  | 'leaguesByMatchId'
  | 'joinedLeaguesByMatchId';

/** What decides which marks a countdown has. */
export interface MarkSettings {
  callFromComponent?: CountDownMode;
  matchId?: Id;
  /** What is missing here is not refreshed. */
  actions?: { [Name in Asked]?: Actions[Name] };
  /** Refreshes the match's leagues after its start. */
  matchOfferBanner?: boolean;
  handleTimerUpdate?: () => void;
  handleExpiry?: () => void;
}

interface Mark {
  /** Whole seconds before the target; after it they are negative. */
  second: number;
  act: (isLate: boolean) => void;
  /** The countdown ends here. */
  isLast?: boolean;
  /** A tick that comes after the target has no use for it. */
  isForBefore?: boolean;
}

/** What a countdown does around its target, so that an open screen follows a match into its start. */
export function countDownMarks(settings: MarkSettings): Mark[] {
  const { callFromComponent: mode, matchId, actions, matchOfferBanner } = settings;
  const marks: Mark[] = [];

  if (matchId) {
    marks.push({
      second: 10,
      act: (isLate) => loadWithJitter(isLate, actions?.matchByMatchId, matchId),
      // The lists that cards ask for then hold the match as well.
      isForBefore: mode === 'MatchCard',
    });
  }
  if (mode === 'DailyCheckinExpiry') {
    marks.push({ second: 0, act: () => settings.handleExpiry?.(), isLast: true });
  }
  if (mode === 'DailyCheckin') {
    marks.push({ second: -1, act: () => settings.handleTimerUpdate?.(), isLast: true });
  }
  if (mode === 'Matchheader') {
    marks.push({
      second: -1,
      act: (isLate) => loadWithJitter(isLate, actions?.getUpcomingMatches),
    });
  }
  if (mode === 'bonustree') {
    marks.push({ second: -1, act: (isLate) => loadWithJitter(isLate, actions?.getBonusTree) });
  }
  if (matchId && (mode === 'Matchheader' || matchOfferBanner)) {
    marks.push({
      second: -5,
      act: (isLate) => {
        loadWithJitter(isLate, actions?.leaguesByMatchId, matchId);
        loadWithJitter(isLate, actions?.joinedLeaguesByMatchId, matchId);
      },
    });
  }
  if (mode === 'MatchCard') {
    marks.push({
      second: -5,
      act: (isLate) => {
        loadWithJitter(isLate, actions?.getUpcomingMatches);
        // The user's own stand in a list of their own.
        loadWithJitter(isLate, actions?.getLiveMatches);
      },
    });
  }
  return marks;
}

/** What a countdown remembers from one tick to the next. */
export interface Watch {
  left: number;
  /** The seconds whose marks have been acted on. */
  done: readonly number[];
}

/** Which marks a tick with so many seconds left has reached. Each counts once. */
export function dueMarks<M extends Pick<Mark, 'second' | 'isForBefore'>>(
  marks: readonly M[],
  left: number,
  last?: Watch,
): { due: M[]; watch: Watch } {
  const done = last?.done ?? [];
  const due = marks.filter(({ second, isForBefore }) => {
    if (isForBefore && left < 0) return false;
    // A tick that comes late jumps over seconds.
    const isJumped = last !== undefined && last.left > second && left < second;
    return (second === left || isJumped) && !done.includes(second);
  });
  return { due, watch: { left, done: [...done, ...due.map(({ second }) => second)] } };
}
