import { useEffect, useEffectEvent, useState } from 'react';
import { KeyboardAvoidingView, StyleSheet, View } from 'react-native';
import { useSelector } from 'react-redux';

import type { Actions } from '../../../api';
import type { ChatMessage } from '../../../api/chat/messages';
import { leagueRoom } from '../../../core/chatRooms';
import type { Id } from '../../../core/records/id';
import type { ReactionCatalogueEntry } from '../../../core/records/social';
import type { RootState } from '../../../core/store';
import type { Navigation } from '../../../shell/NavigationService';
import { ChatComposer } from '../../chat/ChatComposer';
import { GifPicker } from '../../chat/GifPicker';
import { MessageActionModal } from '../../chat/MessageActionModal';
import { senderOf } from '../../chat/messages';
import { ReactionPicker } from '../../chat/ReactionPicker';
import { ReplyMessageBar } from '../../chat/ReplyMessageBar';
import { useReactionAnimations } from '../../chat/useReactionAnimations';
import { LeagueChatMessageList } from './LeagueChatMessageList';

interface LeagueChatProps {
  matchId: Id;
  leagueId: Id;
  /** The messages are being read. */
  resetUnread: () => void;
  actions: Pick<Actions, 'sendMessageReaction'>;
  navigation: Pick<Navigation, 'push'>;
}

const noReactions: readonly ReactionCatalogueEntry[] = [];

/** All who play in a league talk here. */
export function LeagueChat({ matchId, leagueId, actions, navigation, ...host }: LeagueChatProps) {
  const chatId = leagueRoom(matchId, leagueId);
  const userId = Number(useSelector((state: RootState) => state.userReducer.userData.id));
  const { myGraphqlId, chatMessageReactions: catalogue = noReactions } = useSelector(
    (state: RootState) => state.socialReducer,
  );
  const animations = useReactionAnimations(catalogue);
  const [chosen, setChosen] = useState<ChatMessage>();
  const [answered, setAnswered] = useState<ChatMessage>();
  const [isPicking, setPicking] = useState(false);

  const reset = useEffectEvent(() => host.resetUnread());
  useEffect(() => reset(), []);

  const isOwn = ({ senderId }: ChatMessage) => senderId === userId;
  const choose = (message: ChatMessage) =>
    isOwn(message) ? setAnswered(message) : setChosen(message);
  const openProfile = (message: ChatMessage) => {
    const { teamName, profilePicture, xp } = senderOf(message);
    if (!myGraphqlId || !xp) return;
    navigation.push('OtherUserProfile', {
      user_id: message.senderId,
      src: 'leagueChat',
      myId: userId,
      friendDetails: { teamName, friendId: message.senderId, profilePicture, xp },
      myGraphqlId,
    });
  };
  const sending = { chatId, userId, replyTo: answered?.id, onSend: () => setAnswered(undefined) };

  return (
    <KeyboardAvoidingView behavior="padding" style={styles.full}>
      <View style={styles.full}>
        <LeagueChatMessageList
          {...{ chatId, userId, catalogue }}
          onChoose={choose}
          onFacePress={openProfile}
        />
      </View>
      {answered && (
        <ReplyMessageBar
          message={answered}
          isOwn={isOwn(answered)}
          onClose={() => setAnswered(undefined)}
        />
      )}
      <ChatComposer {...sending} openGifs={() => setPicking(true)} />
      <GifPicker {...sending} isOpen={isPicking} onClose={() => setPicking(false)} />
      {chosen && (
        <MessageActionModal
          message={chosen}
          onClose={() => setChosen(undefined)}
          onReply={() => {
            setAnswered(chosen);
            setChosen(undefined);
          }}
          onProfile={() => {
            setChosen(undefined);
            openProfile(chosen);
          }}
        >
          <ReactionPicker
            {...{ catalogue, animations }}
            current={chosen.reactions?.find((one) => one.userId === userId)?.reactionId}
            onPick={(reactionId) => {
              actions.sendMessageReaction(chosen.id, userId, reactionId);
              setChosen(undefined);
            }}
          />
        </MessageActionModal>
      )}
    </KeyboardAvoidingView>
  );
}

const styles = StyleSheet.create({ full: { flex: 1 } });
