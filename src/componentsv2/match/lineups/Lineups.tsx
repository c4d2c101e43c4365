import { FootballGroundView } from '../../squad/ground/FootballGroundView';
import { KabaddiGroundView } from '../../squad/ground/KabaddiGroundView';
import type { Id } from '../../../core/records/id';
import { TeamLineup } from './TeamLineup';

interface LineupsProps {
  matchId: Id;
}

const lineupsOn = (GroundView: typeof FootballGroundView) =>
  function Lineups({ matchId }: LineupsProps) {
    return (
      <TeamLineup matchId={matchId} switchEvent="fb_team_switch">
        {(players) =>
          players.length > 0 && <GroundView {...{ matchId, players }} screen="lineups" />
        }
      </TeamLineup>
    );
  };

export const FootballLineups = lineupsOn(FootballGroundView);
export const KabaddiLineups = lineupsOn(KabaddiGroundView);
