import type { PlayerBreakdown } from '../../../core/records/statistics';
import { getCricketSections, getFootballSections, getKabaddiSections } from './breakupSections';
import { PointsBreakupTable } from './PointsBreakupTable';

interface PlayerBreakDownProps {
  playerBreakDown: PlayerBreakdown;
}

export const PlayerBreakDown = ({ playerBreakDown }: PlayerBreakDownProps) => (
  <PointsBreakupTable isCricket sections={getCricketSections(playerBreakDown)} />
);

export const PlayerBreakDownFtb = ({ playerBreakDown }: PlayerBreakDownProps) => (
  <PointsBreakupTable sections={getFootballSections(playerBreakDown)} />
);

export const KabaddiBreakDownTable = ({ playerBreakDown }: PlayerBreakDownProps) => (
  <PointsBreakupTable sections={getKabaddiSections(playerBreakDown)} />
);
