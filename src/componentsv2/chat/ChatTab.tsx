import type { BareScreenProps } from '../../shell/wrappers';
import { useHeaderBackground } from '../../ui/hooks/useHeaderBackground';
import { Screen } from '../../ui/layout/Screen';
import { ChatDashboard } from './dashboard/ChatDashboard';
import { headerBand } from './dashboard/FriendsList';

export function ChatTab({ navigation }: BareScreenProps) {
  const { background, onScroll } = useHeaderBackground(
    headerBand.backgroundColor,
    headerBand.height,
  );
  return (
    <Screen header={null} background={background}>
      <ChatDashboard navigation={navigation} onScroll={onScroll} />
    </Screen>
  );
}
