import { LineupStatus } from '../../../ui/game/LineupStatus';
import type { SportRules } from '../rules/sportRules';
import { getLineupChip } from './getLineupChip';

interface LineupBadgeProps {
  lineupcount: number;
  previousPlayedCount: number;
  sport: SportRules['sport'];
  isPoorBroadcastMatch: boolean;
  showAnim: boolean;
  openLineUpModal: () => void;
}

export function LineupBadge(props: LineupBadgeProps) {
  const { lineupcount, previousPlayedCount, sport, ...badge } = props;
  const chip = getLineupChip(lineupcount, previousPlayedCount, sport);
  return chip && <LineupStatus {...chip} {...badge} lineupcount={lineupcount || null} />;
}
