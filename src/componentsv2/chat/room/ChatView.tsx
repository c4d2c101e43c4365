import { type ReactNode, useEffect, useMemo, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSelector } from 'react-redux';

import type { ChatMessage } from '../../../api/chat/messages';
import { profileParams } from '../../../core/profileParams';
import type { ReactionCatalogueEntry } from '../../../core/records/social';
import { type RootState, store } from '../../../core/store';
import { AboveKeyboard } from '../../../ui/AboveKeyboard';
import { GifPicker } from '../gifs/GifPicker';
import { ChatMessageItem } from '../message/ChatMessageItem';
import { DeleteSheet } from '../message/DeleteSheet';
import { MessageActionModal } from '../message/MessageActionModal';
import { senderOf } from '../message/messages';
import { ReplyMessageBar } from '../message/ReplyMessageBar';
import { ReactionPicker } from '../reactions/ReactionPicker';
import { ReactionsSheet } from '../reactions/ReactionsSheet';
import { ChatComposer } from './ChatComposer';
import type { ChatHost, Relay } from './chatHost';
import type { ChatEntry } from './entries';
import { MessageList } from './MessageList';
import type { Room } from './Room';
import { useRoomDraft } from './useRoom';

interface ChatViewProps extends Pick<
  ChatHost,
  'kind' | 'actions' | 'navigation' | 'openChallenge' | 'rival'
> {
  room: Room;
  /** What is shown, the newest first. */
  entries: readonly ChatEntry[];
  /** In the place of the list: while it loads, and when there is nothing. */
  instead?: ReactNode;
  readOlder?: () => Promise<unknown>;
  readNewer?: () => Promise<unknown>;
  focus?: { id: string };
  onNewest?: () => void;
  /** Tells the others of a message that has arrived, where they are told. */
  relay?: Relay;
  /** Entries that are no messages of people; nothing for all others. */
  renderFeed?: (entry: ChatEntry, at: number) => ReactNode;
  /** Why the user cannot write here. */
  barred?: ReactNode;
  /** Floats over the upper end of the list, and how high it is. */
  top?: ReactNode;
  topInset?: number;
}

const noReactions: readonly ReactionCatalogueEntry[] = [];

/** A chat: what was said, and where one writes. */
export function ChatView(props: ChatViewProps) {
  const { room, kind, actions, navigation, rival, entries, renderFeed, relay } = props;
  const { userId } = room;
  const { chatMessageReactions: catalogue = noReactions } = useSelector(
    (state: RootState) => state.socialReducer,
  );
  const hasReactions = catalogue.length > 0;
  useEffect(() => {
    if (!hasReactions) void actions.saveChatReactions();
  }, [hasReactions, actions]);
  const { answered } = useRoomDraft(room);
  const [chosen, setChosen] = useState<ChatMessage>();
  const [own, setOwn] = useState<ChatMessage>();
  const [reactedTo, setReactedTo] = useState<ChatMessage>();
  const [isPicking, setPicking] = useState(false);

  const latest = useRef(props.openChallenge);
  useEffect(() => {
    latest.current = props.openChallenge;
  });
  const opensHere = !!props.openChallenge;

  const host = useMemo((): ChatHost => {
    const response = (message: ChatMessage) => room.write({ answered: message });
    return {
      kind,
      userId,
      actions,
      navigation,
      rival,
      onTap: (message) => (message.senderId === userId ? response(message) : setChosen(message)),
      onReply: response,
      onMore: setOwn,
      onReactionsPress: setReactedTo,
      onFacePress(message) {
        const { senderId } = message;
        const { teamName, profilePicture, xp } = senderOf(message);
        const { myGraphqlId } = store.getState().socialReducer;
        // A private chat stands on the other one's profile already.
        if (kind === 'private' || senderId === userId || !myGraphqlId || !xp) return;
        const friend = { teamName, friendId: senderId, profilePicture, xp };
        const params = profileParams(senderId, friend);
        navigation.push('OtherUserProfile', { ...params, src: sources[kind] });
      },
      openChallenge: opensHere ? (...league) => latest.current?.(...league) : undefined,
    };
  }, [room, kind, userId, actions, navigation, rival, opensHere]);

  return (
    <AboveKeyboard>
      <View style={styles.full}>
        {props.instead ?? (
          <MessageList
            messages={entries}
            keyOf={room.keyOf}
            readOlder={props.readOlder}
            readNewer={props.readNewer}
            focus={props.focus}
            onNewest={props.onNewest}
            onAway={room.readBack}
            topInset={props.topInset}
            renderMessage={(message, at) => (
              <>
                {renderFeed?.(message, at) ?? <ChatMessageItem {...{ message, catalogue, host }} />}
              </>
            )}
          />
        )}
        {props.top}
      </View>
      {props.barred ?? (
        <>
          {answered && (
            <ReplyMessageBar
              key={answered.id}
              message={answered}
              isOwn={answered.senderId === userId}
              onClose={() => room.write({ answered: undefined })}
            />
          )}
          <ChatComposer {...{ room, kind, relay }} openGifs={() => setPicking(true)} />
          <GifPicker {...{ room, relay }} isOpen={isPicking} onClose={() => setPicking(false)} />
        </>
      )}
      {chosen && (
        <MessageActionModal
          message={chosen}
          onClose={() => setChosen(undefined)}
          onReply={() => {
            host.onReply(chosen);
            setChosen(undefined);
          }}
          onProfile={() => {
            setChosen(undefined);
            host.onFacePress(chosen);
          }}
        >
          <ReactionPicker
            catalogue={catalogue}
            current={chosen.reactions?.find((one) => one.userId === userId)?.reactionId}
            onPick={(reactionId) => {
              actions.sendMessageReaction(chosen.id, userId, reactionId);
              room.showReaction(chosen.id, reactionId);
              setChosen(undefined);
            }}
          />
        </MessageActionModal>
      )}
      {reactedTo && (
        <ReactionsSheet
          {...{ room, catalogue, navigation }}
          messageId={reactedTo.id}
          onClose={() => setReactedTo(undefined)}
        />
      )}
      <DeleteSheet
        isOpen={!!own}
        onClose={() => setOwn(undefined)}
        onDelete={() => {
          if (own) void room.remove(own.id);
          setOwn(undefined);
        }}
      />
    </AboveKeyboard>
  );
}

/** How profiles are told where they were opened from. */
const sources = {
  private: 'chat',
  club: 'club',
  league: 'leagueChat',
  lobby: 'matchLobby',
} as const;

const styles = StyleSheet.create({ full: { flex: 1 } });
