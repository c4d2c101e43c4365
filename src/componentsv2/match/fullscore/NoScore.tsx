/*
 * Chooses what to show in place of a score: a loader until the match is in the store, then a
 * notice that depends on the status passed in. A status other than 'cancelled', or none, leads to
 * the "shortly" notice.
 */
import { useSelector } from 'react-redux';

import type { Id } from '../../../core/records/id';
import type { MatchStatus } from '../../../core/records/match';
import type { RootState } from '../../../core/store';
import { EmptyState } from '../../../ui/EmptyState';
import { Delayed } from '../../../ui/layout/Delayed';
import { Loader } from '../../../ui/Loader';

interface NoScoreProps {
  matchId: Id;
  matchStatus?: MatchStatus;
}

/** Shown while a match has no score. Appears with a delay, since most scores load quickly. */
export function NoScore({ matchId, matchStatus }: NoScoreProps) {
  // Tests for the key rather than for a score. A match that is loaded but has no score yet would
  // otherwise keep the loader running.
  const isLoaded = useSelector(
    ({ leaguesReducer }: RootState) => matchId in leaguesReducer.matchData,
  );
  return (
    <Delayed waitBeforeShow={200}>
      {!isLoaded ? (
        <Loader description="Loading Scores" />
      ) : matchStatus === 'cancelled' ? (
        <EmptyState
          imageUrl={require('../../../imagesv2/match/no_score.svg')}
          description="Match got cancelled 😞"
        />
      ) : (
        <EmptyState
          imageUrl={require('../../../imagesv2/match/no_score_yet.svg')}
          description="Scores will update shortly."
        />
      )}
    </Delayed>
  );
}
