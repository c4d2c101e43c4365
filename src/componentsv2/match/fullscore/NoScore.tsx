import type { MatchStatus } from '../../../core/records/match';
import { Delayed } from '../../../ui/Delayed';
import { EmptyState } from '../../../ui/EmptyState';

interface NoScoreProps {
  matchStatus?: MatchStatus;
}

/** A match without figures: they come later, or never. Mostly they are there before this is. */
export const NoScore = ({ matchStatus }: NoScoreProps) => (
  <Delayed waitBeforeShow={200}>
    {matchStatus === 'cancelled' ? (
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
