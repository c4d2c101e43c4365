/*
 * Shows a tooltip on the first visit, which a stored flag determines. It disappears when
 * `useBriefHint` ends it or when the store marks it as read, whichever comes first.
 */
import { useSelector } from 'react-redux';

import { appStorage, storeData } from '../../../../core/storage/storage';
import type { RootState } from '../../../../core/store';
import { useBriefHint } from '../../../../ui/hooks/useBriefHint';
import { Tooltip } from '../../../../ui/tour/Tooltip';

export const lobbyHintKey = 'tool_tip_lobby_guidelines';

/**
 * Stores the flag before it answers, so the next visit gets false even if the user never read the
 * tooltip.
 */
async function isFirstVisit(): Promise<boolean> {
  if ((await appStorage.get(lobbyHintKey)) === 'true') return false;
  await storeData(lobbyHintKey, 'true');
  return true;
}

/** Points to the lobby's rules on the first visit. */
export function LobbyHint() {
  const isRead = useSelector((state: RootState) => state.socialReducer.lobbyTooltipRead);
  const isShown = useBriefHint(isFirstVisit);
  if (!isShown || isRead) return null;
  return (
    <Tooltip
      text="Lobby community guidelines "
      placement="top"
      width={104}
      top={58}
      right={4}
      arrow={{ right: 8 }}
    />
  );
}
