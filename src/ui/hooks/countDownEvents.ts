import type { Actions } from '../../api';
import type { Id } from '../../core/records/id';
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

/** The props of a countdown that determine its events. */
export interface CountDownEventSettings {
  callFromComponent?: CountDownMode;
  matchId?: Id;
  /** Data without an action here is not reloaded. */
  actions?: { [Name in ActionName]?: Actions[Name] };
  /** Reloads the match's leagues after the start. */
  matchOfferBanner?: boolean;
  handleTimerUpdate?: () => void;
  handleExpiry?: () => void;
}

interface CountDownEvent {
  /** In whole seconds before the target. Negative after it. */
  secondsLeft: number;
  run: (isLate: boolean) => void;
  /** The countdown stops after this event. */
  isLast?: boolean;
  /** Skipped by ticks after the target. */
  isSkippedAfterTarget?: boolean;
}

/**
 * In seconds after the start time. After a normal start, the card's countdown disappears with the
 * first response. Otherwise, the match may have been postponed: then one request follows in each
 * five minutes, for three hours. Its moment is random, so that not all phones send it together.
 */
const MATCH_CARD_RELOADS = [
  5,
  60,
  ...Array.from({ length: 36 }, (_, i) => 61 + Math.floor(300 * (i + Math.random()))),
];

/**
 * The events of a countdown around its target. They keep an open screen up to date when a match
 * starts.
 */
export function countDownEvents(settings: CountDownEventSettings): CountDownEvent[] {
  const { callFromComponent: mode, matchId, actions, matchOfferBanner } = settings;
  const events: CountDownEvent[] = [];

  if (matchId) {
    events.push({
      secondsLeft: 10,
      run: (isLate) => loadWithJitter(isLate, actions?.matchByMatchId, matchId),
      // The lists that cards request after the start contain the match, too.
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
    const run = (isLate: boolean) => {
      loadWithJitter(isLate, actions?.getUpcomingMatches);
      // The matches that the user has joined are in a separate list.
      loadWithJitter(isLate, actions?.getLiveMatches);
    };
    events.push(...MATCH_CARD_RELOADS.map((seconds) => ({ secondsLeft: -seconds, run })));
  }
  return events;
}

export interface CountDownProgress {
  left: number;
  /** The `secondsLeft` of all events that have run. */
  handled: readonly number[];
}

/** In seconds. Each response may correct the server's time by this much. */
const CLOCK_TOLERANCE = 15;

/**
 * Returns the events that a tick has reached. Each event runs once, but again if a change of the
 * phone's clock made it run too early.
 */
export function findDueEvents<
  M extends Pick<CountDownEvent, 'secondsLeft' | 'isSkippedAfterTarget'>,
>(
  events: readonly M[],
  left: number,
  last?: CountDownProgress,
): { due: M[]; progress: CountDownProgress } {
  const handled = (last?.handled ?? []).filter(
    (secondsLeft) => left <= secondsLeft + CLOCK_TOLERANCE,
  );
  const due = events.filter(({ secondsLeft, isSkippedAfterTarget }) => {
    if (isSkippedAfterTarget && left < 0) return false;
    // Late ticks skip seconds.
    const isPassed = last !== undefined && last.left > secondsLeft && left < secondsLeft;
    return (secondsLeft === left || isPassed) && !handled.includes(secondsLeft);
  });
  return {
    due,
    progress: { left, handled: [...handled, ...due.map(({ secondsLeft }) => secondsLeft)] },
  };
}
