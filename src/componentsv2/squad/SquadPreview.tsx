/*
 * Shows a chosen squad on the ground of its sport. The params name the sport and carry the squad,
 * a table picks the matching view, and the points are reloaded while the score changes.
 */
import { actions } from '../../api';
import { CRICKET, FOOTBALL, KABADDI } from '../../core/matches/sports';
import type { BareScreenProps } from '../../shell/wrappers';
import { countEarlyVisit, useBriefHint } from '../../ui/hooks/useBriefHint';
import { Screen } from '../../ui/layout/Screen';
import { useReloadPointsOnScoreChange } from '../match/lineups/useReloadPointsOnScoreChange';
import { CricketGroundView } from './ground/CricketGroundView';
import { FootballGroundView } from './ground/FootballGroundView';
import type { GroundViewProps } from './ground/groundViewProps';
import { KabaddiGroundView } from './ground/KabaddiGroundView';
import type { SquadPreviewParams } from './ground/squadPreviewParams';

/**
 * Numeric ids work as well, since property keys are strings. An unknown or absent sport finds no
 * entry, and the screen stays empty.
 */
const grounds: Record<string, (props: GroundViewProps) => React.ReactNode> = {
  [CRICKET]: CricketGroundView,
  [FOOTBALL]: FootballGroundView,
  [KABADDI]: KabaddiGroundView,
};

export function SquadPreview({ navigation }: BareScreenProps<SquadPreviewParams>) {
  // The rest object goes to the ground view unchanged, so a new param reaches it without an edit
  // here.
  const { sportId = '', selectedPlayers, screen, ...squad } = navigation.state.params ?? {};
  const { matchId = '' } = squad;
  // Also loads the breakdowns, which open after a tap on a player.
  useReloadPointsOnScoreChange(matchId, true, actions);
  // Opening from the comparison turns on both the logo and the hint.
  const isCompared = screen === 'TeamComparison';
  const showTooltip = useBriefHint(() => countEarlyVisit('preview_tooltip'), isCompared);
  const GroundView = grounds[sportId];
  return (
    <Screen header={null}>
      {GroundView && (
        <GroundView
          {...squad}
          players={selectedPlayers ?? []}
          screen={screen ?? 'SquadPreview'}
          showVsLogo={isCompared}
          showTooltip={showTooltip}
        />
      )}
    </Screen>
  );
}
