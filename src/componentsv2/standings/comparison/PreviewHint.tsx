import { palette } from '../../../ui/palette';
import { Tooltip } from '../../../ui/Tooltip';
import { countEarlyVisit, useBriefHint } from '../../../ui/useBriefHint';

/** Points at the squad's preview, on the first openings. */
export function PreviewHint() {
  const isShown = useBriefHint(() => countEarlyVisit('tc_tooltip'));
  if (!isShown) return null;
  return (
    <Tooltip
      text="Tap here to see squad preview."
      placement="top"
      width={120}
      left={palette.windowWidth - 126}
      arrow={{ right: 9 }}
    />
  );
}
