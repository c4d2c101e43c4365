import { useSelector } from 'react-redux';

import type { RootState } from '../../../core/store';
import type { Routes } from '../../../shell/NavigationService';
import type { SocialScreenProps } from '../../../shell/wrappers';
import { Screen } from '../../../ui/Screen';
import { roomOf } from '../room/Room';
import { Reactions } from './Reactions';

/** The reactions to a message by themselves. */
export function ReactionsScreen({ navigation }: SocialScreenProps<Routes['Reactions']>) {
  const { chatId = '', messageId = '' } = navigation.state.params ?? {};
  const userId = Number(useSelector((state: RootState) => state.userReducer.userData.id));
  const catalogue = useSelector((state: RootState) => state.socialReducer.chatMessageReactions);
  return (
    <Screen title="Message Reactions">
      <Reactions
        {...{ messageId, navigation }}
        room={roomOf(chatId, userId)}
        catalogue={catalogue ?? []}
        onClose={navigation.goBack}
      />
    </Screen>
  );
}
