import type { BareScreenProps } from '../../shell/wrappers';
import { Screen } from '../../ui/Screen';
import { useHeaderBackground } from '../../ui/useHeaderBackground';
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
