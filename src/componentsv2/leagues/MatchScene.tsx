/*
 * Shows the content of the current tab of a match. `Scene` maps the name of a tab to its
 * component, and `MatchScene` decides how long that component lives. Tabs with a pager are kept in
 * a list once visited and are hidden while another tab is current; the others are mounted on entry
 * and unmounted on leaving, which drops their local state.
 */
import { useState } from 'react';
import { useSelector } from 'react-redux';

import { CRICKET } from '../../core/matches/sports';
import type { RootState } from '../../core/store';
import { lazyComponent } from '../../ui/layout/lazyComponent';
import { Offscreen } from '../../ui/layout/Offscreen';
import { Loader } from '../../ui/Loader';
import { CricketFullScore } from '../match/scorecard/CricketFullScore';
import { TimelineFullScore } from '../match/timeline/TimelineFullScore';
import { MySquadsList } from '../squad/list/MySquadsList';
import { JoinedLeagues } from '../standings/joined/JoinedLeagues';
import { WinnerRating } from '../support/WinnerRating';
import type {
  JoinedLeaguesProps,
  LeagueCategoryTabsProps,
  MatchLobbyProps,
  SceneProps,
} from './leaguescomponent/scenes/sceneProps';
import { LeagueCategoryTabs } from './leaguescomponent/tabs/LeagueCategoryTabs';
import type { LeaguesParams } from './leaguesRoute';

// Loaded on demand, since few users open them.
const MatchLobby = lazyComponent(
  () => import('./leaguescomponent/lobby/MatchLobby').then((file) => file.MatchLobby),
  <Loader description="Loading MatchLobby..." />,
);

const AcademyTab = lazyComponent(
  () => import('../rewards/academy/AcademyTab').then((file) => file.AcademyTab),
  <Loader description="Loading academy" />,
);

interface MatchSceneProps {
  tabPhase: string;
  params: Partial<LeaguesParams>;
  match: SceneProps;
  callbacks: Pick<JoinedLeaguesProps, 'onTabChange' | 'showPickSquadModal' | 'showTossData'>;
  offers: Pick<LeagueCategoryTabsProps, 'isOffersSheetOpen' | 'closeOffersSheet'>;
  /**
   * Just what the lobby needs beyond `match`, which `Scene` passes to it separately.
   */
  lobby: Omit<MatchLobbyProps, keyof SceneProps>;
}

/**
 * These tabs contain a pager, and stay mounted: some phones stop scrolling a pager that is mounted
 * again.
 */
const pagedTabs: readonly string[] = ['leagues', 'fullscore'];

export function MatchScene(props: MatchSceneProps) {
  const { tabPhase } = props;
  const isPaged = pagedTabs.includes(tabPhase);
  // Starts empty and only grows, so a paged tab costs nothing until its first visit.
  const [mountedTabs, setMountedTabs] = useState<readonly string[]>([]);
  // Setting state while rendering makes React render again before it shows anything, so the tab
  // does not flash empty. The check for `includes` ends the loop. Going from "leagues" to "lobby"
  // to "fullscore", the list is first ["leagues"], stays so during "lobby", and then becomes
  // ["leagues", "fullscore"].
  if (isPaged && !mountedTabs.includes(tabPhase)) setMountedTabs([...mountedTabs, tabPhase]);
  return (
    <>
      {mountedTabs.map((phase) => (
        <Offscreen key={phase} when={phase !== tabPhase}>
          <Scene {...props} tabPhase={phase} />
        </Offscreen>
      ))}
      {!isPaged && <Scene {...props} />}
    </>
  );
}

/**
 * For a hidden tab, `tabPhase` is that tab's own name and not the current one, so its content
 * stays the same while hidden.
 */
function Scene({ tabPhase, params, match, callbacks, offers, lobby }: MatchSceneProps) {
  const deepLinkCode = useSelector((state: RootState) => state.matchReducer.deepLinkLeagueCode);
  const { showPickSquadModal, showTossData } = callbacks;
  switch (tabPhase) {
    case 'leagues':
      return (
        <LeagueCategoryTabs {...match} {...{ showPickSquadModal, showTossData }} {...offers} />
      );
    case 'lobby':
      return <MatchLobby {...match} {...lobby} />;
    case 'academy':
      // A deep link's code comes before the one in the route. With `||`, an empty code falls back
      // to the route as well.
      return (
        <AcademyTab
          {...match}
          leagueCode={deepLinkCode || params.leagueCode}
          showPickSquadModal={showPickSquadModal}
        />
      );
    case 'joined':
      return (
        <>
          <JoinedLeagues
            {...match}
            {...callbacks}
            inReview={params.in_review}
            code={params.leagueCode}
          />
          <WinnerRating navigation={match.navigation} actions={match.actions} />
        </>
      );
    case 'mysquads':
      return (
        <MySquadsList
          {...match}
          type="upcoming"
          leagueId={params.league_id}
          showTossData={showTossData}
        />
      );
    case 'fullscore':
      // Ids from links are strings, so the id is converted before the strict comparison.
      return Number(match.sportId) === CRICKET ? (
        <CricketFullScore {...match} />
      ) : (
        <TimelineFullScore {...match} />
      );
    // Reached by names that are not a tab, which links may contain. The scene then stays empty.
    default:
      return null;
  }
}
