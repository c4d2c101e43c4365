/*
 * Decides what a cricket match shows: the `NoScore` notice while there are no tabs, a delayed
 * loader while the players are missing, then the tabs. The tab keys come from
 * `getCricketTabTitles` and determine which page is rendered.
 */
import { shallowEqual, useSelector } from 'react-redux';

import type { RootState } from '../../../core/store';
import { Delayed } from '../../../ui/layout/Delayed';
import { Loader } from '../../../ui/Loader';
import type { SceneProps } from '../../leagues/leaguescomponent/scenes/sceneProps';
import { MatchSummaryCards } from '../fullscore/MatchSummaryCards';
import { NoScore } from '../fullscore/NoScore';
import { ScoreTabs } from '../fullscore/ScoreTabs';
import { useLoadPlayerPoints } from '../fullscore/useLoadPlayerPoints';
import { CricketFullSquad } from './CricketFullSquad';
import { getCricketTabTitles, getInnings } from './innings';
import { InningsScorecard } from './InningsScorecard';

const events: Record<string, string> = { fullSquad: 'ckt_fullsquad', summary: 'ckt_summary' };

export function CricketFullScore({ matchId, matchStatus, navigation, actions }: SceneProps) {
  // Called before the early returns, as hooks must be. The players are thus already requested
  // while `NoScore` is on screen.
  const hasPlayers = useLoadPlayerPoints(matchId, actions);
  // Details with just a venue or a toss would produce the two general tabs, so at least one
  // innings record is required first. The titles are rebuilt on each run and compared by their
  // text.
  const titles = useSelector(({ leaguesReducer }: RootState) => {
    const details = leaguesReducer.matchData[matchId]?.matchDetails;
    return getInnings(details).some(Boolean) ? getCricketTabTitles(details) : {};
  }, shallowEqual);

  if (Object.keys(titles).length === 0) return <NoScore {...{ matchId, matchStatus }} />;
  if (!hasPlayers) {
    return (
      <Delayed waitBeforeShow={200}>
        <Loader />
      </Delayed>
    );
  }
  return (
    <ScoreTabs
      titles={titles}
      getEventName={(key) => events[key] ?? 'ckt_scorecard'}
      renderPage={(key, isVisible) => {
        if (key === 'fullSquad') {
          return <CricketFullSquad {...{ matchId, isVisible, navigation, actions }} />;
        }
        if (key === 'summary') return <MatchSummaryCards matchId={matchId} />;
        // Other keys are positions in the match, so "1" opens the second innings.
        return <InningsScorecard index={Number(key)} {...{ matchId, actions }} />;
      }}
    />
  );
}
