import { useSelector } from 'react-redux';

import type { RootState } from '../../core/store';
import type { Routes } from '../../shell/NavigationService';
import type { SocialScreenProps } from '../../shell/wrappers';
import { Screen } from '../../ui/Screen';
import { useUntilThere } from '../../ui/useUntilThere';
import { Reactions } from './reactions/Reactions';
import { roomOf } from './room/Room';

/** The reactions to a message by themselves. */
export function ReactionsScreen({ navigation, actions }: SocialScreenProps<Routes['Reactions']>) {
  const { chatId = '', messageId = '' } = navigation.state.params ?? {};
  const userId = Number(useSelector((state: RootState) => state.userReducer.userData.id));
  const { chatMessageReactions: catalogue = [] } = useSelector(
    (state: RootState) => state.socialReducer,
  );
  useUntilThere(catalogue.length > 0, actions.saveChatReactions);
  return (
    <Screen title="Message Reactions">
      <Reactions
        {...{ messageId, navigation, catalogue }}
        room={roomOf(chatId, userId)}
        onClose={navigation.goBack}
      />
    </Screen>
  );
}
