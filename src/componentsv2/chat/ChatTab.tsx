import type { BareScreenProps } from '../../shell/wrappers';
import { Screen } from '../../ui/Screen';
import { ChatDashboard } from './dashboard/ChatDashboard';

/** The tab "Chat". */
export const ChatTab = ({ navigation }: BareScreenProps) => (
  <Screen header={null}>
    <ChatDashboard navigation={navigation} />
  </Screen>
);
