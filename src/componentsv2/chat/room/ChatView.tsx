import { type ReactNode, useEffect, useMemo, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSelector } from 'react-redux';

import type { ChatMessage } from '../../../api/chat/messages';
import { profileParams } from '../../../core/profileParams';
import type { ReactionCatalogueEntry } from '../../../core/records/social';
import { type RootState, store } from '../../../core/store';
import { AboveKeyboard } from '../../../ui/layout/AboveKeyboard';
import { ErrorBoundary } from '../../../ui/layout/ErrorBoundary';
import { GifPicker } from '../gifs/GifPicker';
import { ChatMessageItem } from '../message/ChatMessageItem';
import { DeleteSheet } from '../message/DeleteSheet';
import { MessageActionModal } from '../message/MessageActionModal';
import { getSender } from '../message/messages';
import { ReplyMessageBar } from '../message/ReplyMessageBar';
import { ReactionPicker } from '../reactions/ReactionPicker';
import { ReactionsSheet } from '../reactions/ReactionsSheet';
import { ChatComposer } from './ChatComposer';
import type { ChatHost, NotifyOthers } from './chatHost';
import type { ChatEntry } from './entries';
import { MessageList } from './MessageList';
import type { Room } from './Room';
import { useRoomDraft } from './useRoom';

interface ChatViewProps extends Pick<
  ChatHost,
  'kind' | 'actions' | 'navigation' | 'openChallenge' | 'rival'
> {
  room: Room;
  /** The newest first. */
  entries: readonly ChatEntry[];
  /** Shown instead of the list while it is loading or empty. */
  placeholder?: ReactNode;
  loadOlder?: () => Promise<unknown>;
  loadNewer?: () => Promise<unknown>;
  focus?: { id: string };
  showNewest?: () => void;
  notifyOthers?: NotifyOthers;
  /** Renders entries that users did not write, and returns undefined for all others. */
  renderFeed?: (entry: ChatEntry, index: number) => ReactNode;
  /** Shown instead of the input field if the user cannot write. */
  composerReplacement?: ReactNode;
  /** Covers the top of the list. `topInset` is its height in points. */
  overlay?: ReactNode;
  topInset?: number;
}

const noReactions: readonly ReactionCatalogueEntry[] = [];

/** The message list and the input field, for all kinds of chat. */
export function ChatView(props: ChatViewProps) {
  const { room, kind, actions, navigation, rival, entries, renderFeed, notifyOthers } = props;
  const { userId } = room;
  const { chatMessageReactions: catalogue = noReactions } = useSelector(
    (state: RootState) => state.socialReducer,
  );
  const hasReactions = catalogue.length > 0;
  useEffect(() => {
    if (!hasReactions) void actions.saveChatReactions();
  }, [hasReactions, actions]);
  const { repliedMessage } = useRoomDraft(room);
  const [selected, setSelected] = useState<ChatMessage>();
  const [ownMessage, setOwnMessage] = useState<ChatMessage>();
  const [reactionsMessage, setReactionsMessage] = useState<ChatMessage>();
  const [isGifPickerOpen, setGifPickerOpen] = useState(false);

  const openChallengeRef = useRef(props.openChallenge);
  useEffect(() => {
    openChallengeRef.current = props.openChallenge;
  });
  const hasOpenChallenge = !!props.openChallenge;

  const host = useMemo((): ChatHost => {
    const reply = (message: ChatMessage) => room.updateDraft({ repliedMessage: message });
    return {
      kind,
      userId,
      actions,
      navigation,
      rival,
      onTap: (message) => (message.senderId === userId ? reply(message) : setSelected(message)),
      onReply: reply,
      onMore: setOwnMessage,
      onReactionsPress: setReactionsMessage,
      onAvatarPress(message) {
        const { senderId } = message;
        const { teamName, profilePicture, xp } = getSender(message);
        const { myGraphqlId } = store.getState().socialReducer;
        // A private chat is part of the other user's profile.
        if (kind === 'private' || senderId === userId || !myGraphqlId || !xp) return;
        const friend = { teamName, friendId: senderId, profilePicture, xp };
        const params = profileParams(senderId, friend);
        navigation.push('OtherUserProfile', { ...params, src: profileSources[kind] });
      },
      openChallenge: hasOpenChallenge
        ? (...league) => openChallengeRef.current?.(...league)
        : undefined,
    };
  }, [room, kind, userId, actions, navigation, rival, hasOpenChallenge]);

  return (
    <AboveKeyboard>
      <View style={styles.full}>
        {props.placeholder ?? (
          <MessageList
            messages={entries}
            getKey={room.getKey}
            loadOlder={props.loadOlder}
            loadNewer={props.loadNewer}
            focus={props.focus}
            showNewest={props.showNewest}
            onAwayChange={room.setReadingOlder}
            topInset={props.topInset}
            renderMessage={(message, index) => (
              // Other users can send messages that throw. These must not hide the rest.
              <ErrorBoundary>
                {renderFeed?.(message, index) ?? (
                  <ChatMessageItem {...{ message, catalogue, host }} />
                )}
              </ErrorBoundary>
            )}
          />
        )}
        {props.overlay}
      </View>
      {props.composerReplacement ?? (
        <>
          {repliedMessage && (
            <ReplyMessageBar
              key={repliedMessage.id}
              message={repliedMessage}
              isOwn={repliedMessage.senderId === userId}
              onClose={() => room.updateDraft({ repliedMessage: undefined })}
            />
          )}
          <ChatComposer {...{ room, kind, notifyOthers }} openGifs={() => setGifPickerOpen(true)} />
          <GifPicker
            {...{ room, notifyOthers }}
            isOpen={isGifPickerOpen}
            onClose={() => setGifPickerOpen(false)}
          />
        </>
      )}
      {selected && (
        <MessageActionModal
          message={selected}
          onClose={() => setSelected(undefined)}
          onReply={() => {
            host.onReply(selected);
            setSelected(undefined);
          }}
          onProfile={() => {
            setSelected(undefined);
            host.onAvatarPress(selected);
          }}
        >
          <ReactionPicker
            catalogue={catalogue}
            current={selected.reactions?.find((one) => one.userId === userId)?.reactionId}
            onPick={(reactionId) => {
              actions.sendMessageReaction(selected.id, userId, reactionId);
              room.showReaction(selected.id, reactionId);
              setSelected(undefined);
            }}
          />
        </MessageActionModal>
      )}
      {reactionsMessage && (
        <ReactionsSheet
          {...{ room, catalogue, navigation }}
          messageId={reactionsMessage.id}
          onClose={() => setReactionsMessage(undefined)}
        />
      )}
      <DeleteSheet
        isOpen={!!ownMessage}
        onClose={() => setOwnMessage(undefined)}
        onDelete={() => {
          if (ownMessage) void room.remove(ownMessage.id);
          setOwnMessage(undefined);
        }}
      />
    </AboveKeyboard>
  );
}

const profileSources = {
  private: 'chat',
  club: 'club',
  league: 'leagueChat',
  lobby: 'matchLobby',
} as const;

const styles = StyleSheet.create({ full: { flex: 1 } });
