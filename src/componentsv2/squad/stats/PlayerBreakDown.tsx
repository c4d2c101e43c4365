import type { PlayerBreakdown } from '../../../core/records/statistics';
import { cricketSections, footballSections, kabaddiSections } from './breakupSections';
import { BreakupTable } from './BreakupTable';

interface PlayerBreakDownProps {
  /** The player's record of one match. */
  playerBreakDown: PlayerBreakdown;
}

/** Where the points of a cricket player came from. */
export const PlayerBreakDown = ({ playerBreakDown }: PlayerBreakDownProps) => (
  <BreakupTable isCricket sections={cricketSections(playerBreakDown)} />
);

export const PlayerBreakDownFtb = ({ playerBreakDown }: PlayerBreakDownProps) => (
  <BreakupTable sections={footballSections(playerBreakDown)} />
);

export const KabaddiBreakDownTable = ({ playerBreakDown }: PlayerBreakDownProps) => (
  <BreakupTable sections={kabaddiSections(playerBreakDown)} />
);
