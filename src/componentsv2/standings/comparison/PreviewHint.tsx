/*
 * Shows a small tooltip for as long as `useBriefHint` says so, with `countEarlyVisit` deciding
 * whether this visit still counts as early.
 */
import { countEarlyVisit, useBriefHint } from '../../../ui/hooks/useBriefHint';
import { Tooltip } from '../../../ui/tour/Tooltip';

/** Explains the squad preview on the first visits. */
export function PreviewHint() {
  const isShown = useBriefHint(() => countEarlyVisit('tc_tooltip'));
  if (!isShown) return null;
  return (
    <Tooltip
      text="Tap here to see squad preview."
      placement="top"
      width={120}
      right={6}
      arrow={{ right: 9 }}
    />
  );
}
