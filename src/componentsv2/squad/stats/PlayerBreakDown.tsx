import type { PlayerBreakdown } from '../../../core/records/statistics';
import { getCricketSections, getFootballSections, getKabaddiSections } from './breakupSections';
import { PointsBreakupTable } from './PointsBreakupTable';

interface PlayerBreakDownProps {
  /** The player's record of one match. */
  playerBreakDown: PlayerBreakdown;
}

/** Where the points of a cricket player came from. */
export const PlayerBreakDown = ({ playerBreakDown }: PlayerBreakDownProps) => (
  <PointsBreakupTable isCricket sections={getCricketSections(playerBreakDown)} />
);

export const PlayerBreakDownFtb = ({ playerBreakDown }: PlayerBreakDownProps) => (
  <PointsBreakupTable sections={getFootballSections(playerBreakDown)} />
);

export const KabaddiBreakDownTable = ({ playerBreakDown }: PlayerBreakDownProps) => (
  <PointsBreakupTable sections={getKabaddiSections(playerBreakDown)} />
);
