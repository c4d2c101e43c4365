/*
 * Builds the football and kabaddi lineup pages from one factory, which differ in the ground they
 * draw. `TeamLineup` selects the players and passes them to the function here, which draws no
 * ground for an empty list.
 */
import { FootballGroundView } from '../../squad/ground/FootballGroundView';
import { KabaddiGroundView } from '../../squad/ground/KabaddiGroundView';
import { type LineupProps, TeamLineup } from './TeamLineup';

const createLineups = (GroundView: typeof FootballGroundView) =>
  function Lineups(props: LineupProps) {
    const { matchId } = props;
    return (
      <TeamLineup {...props} switchEvent="fb_team_switch">
        {(players) =>
          players.length > 0 && <GroundView {...{ matchId, players }} screen="lineups" />
        }
      </TeamLineup>
    );
  };

/**
 * Created once per module, since a new component type on each render would lose the selected team.
 */
export const FootballLineups = createLineups(FootballGroundView);
export const KabaddiLineups = createLineups(KabaddiGroundView);
