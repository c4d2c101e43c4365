import { useSelector } from 'react-redux';

import type { RootState } from '../../core/store';
import type { Routes } from '../../shell/NavigationService';
import type { SocialScreenProps } from '../../shell/wrappers';
import { useEnsureLoaded } from '../../ui/hooks/useEnsureLoaded';
import { Screen } from '../../ui/layout/Screen';
import { Reactions } from './reactions/Reactions';
import { getChatRoom } from './room/Room';

export function ReactionsScreen({ navigation, actions }: SocialScreenProps<Routes['Reactions']>) {
  const { chatId = '', messageId = '' } = navigation.state.params ?? {};
  const userId = Number(useSelector((state: RootState) => state.userReducer.userData.id));
  const { chatMessageReactions: catalogue = [] } = useSelector(
    (state: RootState) => state.socialReducer,
  );
  useEnsureLoaded(catalogue.length > 0, actions.saveChatReactions);
  return (
    <Screen title="Message Reactions">
      <Reactions
        {...{ messageId, navigation, catalogue }}
        room={getChatRoom(chatId, userId)}
        onClose={navigation.goBack}
      />
    </Screen>
  );
}
