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

type ActionName =
  | 'matchByMatchId'
  | 'getUpcomingMatches'
  | 'getLiveMatches'
  | 'getBonusTree'
  | 'leaguesByMatchId'
  | 'joinedLeaguesByMatchId';

/** What decides which marks a countdown has. */
export interface CountDownEventSettings {
  callFromComponent?: CountDownMode;
  matchId?: Id;
  /** What is missing here is not refreshed. */
  actions?: { [Name in ActionName]?: Actions[Name] };
  /** Refreshes the match's leagues after its start. */
  matchOfferBanner?: boolean;
  handleTimerUpdate?: () => void;
  handleExpiry?: () => void;
}

interface CountDownEvent {
  /** Whole seconds before the target; after it they are negative. */
  secondsLeft: number;
  run: (isLate: boolean) => void;
  /** The countdown ends here. */
  isLast?: boolean;
  /** A tick that comes after the target has no use for it. */
  isSkippedAfterTarget?: boolean;
}

/** What a countdown does around its target, so that an open screen follows a match into its start. */
export function countDownEvents(settings: CountDownEventSettings): CountDownEvent[] {
  const { callFromComponent: mode, matchId, actions, matchOfferBanner } = settings;
  const events: CountDownEvent[] = [];

  if (matchId) {
    events.push({
      secondsLeft: 10,
      run: (isLate) => loadWithJitter(isLate, actions?.matchByMatchId, matchId),
      // The lists that cards ask for then hold the match as well.
      isSkippedAfterTarget: mode === 'MatchCard',
    });
  }
  if (mode === 'DailyCheckinExpiry') {
    events.push({ secondsLeft: 0, run: () => settings.handleExpiry?.(), isLast: true });
  }
  if (mode === 'DailyCheckin') {
    events.push({ secondsLeft: -1, run: () => settings.handleTimerUpdate?.(), isLast: true });
  }
  if (mode === 'Matchheader') {
    events.push({
      secondsLeft: -1,
      run: (isLate) => loadWithJitter(isLate, actions?.getUpcomingMatches),
    });
  }
  if (mode === 'bonustree') {
    events.push({
      secondsLeft: -1,
      run: (isLate) => loadWithJitter(isLate, actions?.getBonusTree),
    });
  }
  if (matchId && (mode === 'Matchheader' || matchOfferBanner)) {
    events.push({
      secondsLeft: -5,
      run: (isLate) => {
        loadWithJitter(isLate, actions?.leaguesByMatchId, matchId);
        loadWithJitter(isLate, actions?.joinedLeaguesByMatchId, matchId);
      },
    });
  }
  if (mode === 'MatchCard') {
    events.push({
      secondsLeft: -5,
      run: (isLate) => {
        loadWithJitter(isLate, actions?.getUpcomingMatches);
        // The user's own stand in a list of their own.
        loadWithJitter(isLate, actions?.getLiveMatches);
      },
    });
  }
  return events;
}

/** What a countdown remembers from one tick to the next. */
export interface CountDownProgress {
  left: number;
  /** The seconds whose marks have been acted on. */
  handled: readonly number[];
}

/** Which marks a tick with so many seconds left has reached. Each counts once. */
export function findDueEvents<
  M extends Pick<CountDownEvent, 'secondsLeft' | 'isSkippedAfterTarget'>,
>(
  events: readonly M[],
  left: number,
  last?: CountDownProgress,
): { due: M[]; progress: CountDownProgress } {
  const handled = last?.handled ?? [];
  const due = events.filter(({ secondsLeft, isSkippedAfterTarget }) => {
    if (isSkippedAfterTarget && left < 0) return false;
    // A tick that comes late jumps over seconds.
    const isPassed = last !== undefined && last.left > secondsLeft && left < secondsLeft;
    return (secondsLeft === left || isPassed) && !handled.includes(secondsLeft);
  });
  return {
    due,
    progress: { left, handled: [...handled, ...due.map(({ secondsLeft }) => secondsLeft)] },
  };
}
