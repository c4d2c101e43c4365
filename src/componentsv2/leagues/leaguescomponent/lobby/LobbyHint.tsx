import { useEffect, useState } from 'react';
import { useSelector } from 'react-redux';

import { appStorage, storeData } from '../../../../core/storage';
import type { RootState } from '../../../../core/store';
import { Tooltip } from '../../../../ui/Tooltip';

export const lobbyHintKey = 'tool_tip_lobby_guidelines';
const SHOWN_FOR = 5000;

/** On the first visit to a lobby: where its rules stand. */
export function LobbyHint() {
  const isRead = useSelector((state: RootState) => state.socialReducer.lobbyTooltipRead);
  const [isShown, setShown] = useState(false);
  useEffect(() => {
    let timer: ReturnType<typeof setTimeout>;
    const show = async () => {
      if ((await appStorage.get(lobbyHintKey)) === 'true') return;
      setShown(true);
      timer = setTimeout(() => setShown(false), SHOWN_FOR);
      await storeData(lobbyHintKey, 'true');
    };
    show().catch(() => {});
    return () => clearTimeout(timer);
  }, []);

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
