import type { BareScreenProps } from '../../shell/wrappers';
import { Screen } from '../../ui/Screen';
import { useHeadGround } from '../../ui/useHeadGround';
import { ChatDashboard } from './dashboard/ChatDashboard';
import { band } from './dashboard/FriendsList';

/** The tab "Chat". */
export function ChatTab({ navigation }: BareScreenProps) {
  const { ground, onScroll } = useHeadGround(band.backgroundColor, band.height);
  return (
    <Screen header={null} ground={ground}>
      <ChatDashboard navigation={navigation} onScroll={onScroll} />
    </Screen>
  );
}
