/*
 * Shows a match as four tabs: timeline, lineups, stats and summary. Player points are loaded
 * first, and `NoScore` stands in until there are players. The sport ID then selects the components
 * for three of the tabs, while the summary is shared. Any ID other than kabaddi gets the football
 * set.
 */
import { useSelector } from 'react-redux';

import { KABADDI } from '../../../core/matches/sports';
import type { RootState } from '../../../core/store';
import type { SceneProps } from '../../leagues/leaguescomponent/scenes/sceneProps';
import { MatchSummaryCards } from '../fullscore/MatchSummaryCards';
import { NoScore } from '../fullscore/NoScore';
import { ScoreTabs } from '../fullscore/ScoreTabs';
import { useLoadPlayerPoints } from '../fullscore/useLoadPlayerPoints';
import { FootballLineups, KabaddiLineups } from '../lineups/Lineups';
import { FootballMatchStats, KabaddiMatchStats } from '../stats/MatchStats';
import { FootballTimeline, KabaddiTimeline } from './Timeline';

const titles = { timeline: 'Timeline', lineups: 'Lineups', stats: 'Stats', summary: 'Summary' };
/**
 * Holds the exceptions to the naming rule below, where `lineups` becomes `fb_lineups`. The prefix
 * is the same for kabaddi.
 */
const events: Record<string, string> = { timeline: 'fb_timline' };

export function TimelineFullScore({ matchId, sportId, matchStatus, actions }: SceneProps) {
  const hasPlayers = useLoadPlayerPoints(matchId, actions);
  // Joined into a string because `useSelector` compares by reference, and a new array would cause
  // a render on each store change. The first event turns 'true,true,false' into 'true,true,true';
  // later events leave it unchanged.
  const loadedParts = useSelector(({ leaguesReducer }: RootState) => {
    const { team1Id, matchDetails } = leaguesReducer.matchData[matchId] ?? {};
    return [team1Id !== undefined, !!matchDetails, !!matchDetails?.events?.length].join();
  });
  const [Timeline, Lineups, Stats] =
    Number(sportId) === KABADDI
      ? [KabaddiTimeline, KabaddiLineups, KabaddiMatchStats]
      : [FootballTimeline, FootballLineups, FootballMatchStats];

  if (!hasPlayers) return <NoScore {...{ matchId, matchStatus }} />;
  return (
    <ScoreTabs
      titles={titles}
      getEventName={(key) => events[key] ?? `fb_${key}`}
      renderPage={(key, isVisible) => {
        switch (key) {
          case 'timeline':
            // The key resets the timeline when the missing data is loaded. It does not update with
            // each event.
            return <Timeline key={loadedParts} {...{ matchId, sportId, matchStatus, actions }} />;
          case 'lineups':
            return <Lineups {...{ matchId, isVisible, actions }} />;
          case 'stats':
            return <Stats matchId={matchId} />;
          default:
            return <MatchSummaryCards matchId={matchId} />;
        }
      }}
    />
  );
}
