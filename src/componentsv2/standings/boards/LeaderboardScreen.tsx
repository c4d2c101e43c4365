import { useState, type ReactNode } from 'react';

import type { AppScreenProps } from '../../../shell/wrappers';
import { useBackButton } from '../../../ui/hooks/useBackButton';
import { Icon } from '../../../ui/Icon';
import { IconButton } from '../../../ui/IconButton';
import { Screen } from '../../../ui/layout/Screen';
import { icons } from '../../../ui/theme/icons';
import { LeaderboardInfoModal } from './LeaderboardInfoModal';

interface LeaderboardScreenProps extends Pick<AppScreenProps, 'actions' | 'commonReducer'> {
  title: string;
  isIplLeaderboard?: boolean;
  /** Called after a maintenance of the servers. */
  load: () => unknown;
  onInfo?: () => void;
  children: ReactNode;
}

const CLOSE_ANIMATION_MS = 300;

export function LeaderboardScreen(props: LeaderboardScreenProps) {
  const { actions, commonReducer, title, isIplLeaderboard, load, onInfo, children } = props;
  const [isExplained, setExplained] = useState(false);
  useBackButton(() => {
    void actions.getUserProfileInformation();
    return false;
  });

  const explain = () => {
    setExplained(true);
    onInfo?.();
  };
  return (
    <Screen
      title={title}
      right={
        <IconButton width={44} height={44} accessibilityLabel="Rules" onPress={explain}>
          <Icon name={icons.infoIcon} width={24} height={24} />
        </IconButton>
      }
      maintenanceStatus={commonReducer.serverMaintenances}
      retry={() => void actions.onServiceMaintanenceCheck(() => void load())}
    >
      {children}
      <LeaderboardInfoModal
        visible={isExplained}
        cancelAction={() => setTimeout(() => setExplained(false), CLOSE_ANIMATION_MS)}
        isIplLeaderboard={isIplLeaderboard}
      />
    </Screen>
  );
}
