import type { PlayerBreakdown } from '../../../core/records/statistics';
import { cricketSections, footballSections, kabaddiSections } from './breakupSections';
import { PointsBreakupTable } from './PointsBreakupTable';

interface PlayerBreakDownProps {
  /** The player's record of one match. */
  playerBreakDown: PlayerBreakdown;
}

/** Where the points of a cricket player came from. */
export const PlayerBreakDown = ({ playerBreakDown }: PlayerBreakDownProps) => (
  <PointsBreakupTable isCricket sections={cricketSections(playerBreakDown)} />
);

export const PlayerBreakDownFtb = ({ playerBreakDown }: PlayerBreakDownProps) => (
  <PointsBreakupTable sections={footballSections(playerBreakDown)} />
);

export const KabaddiBreakDownTable = ({ playerBreakDown }: PlayerBreakDownProps) => (
  <PointsBreakupTable sections={kabaddiSections(playerBreakDown)} />
);
