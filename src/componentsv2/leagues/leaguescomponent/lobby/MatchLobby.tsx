/*
 * Joins the chat room of a match with the match's own data. `usePinnedView` decides which of the
 * room's messages are shown; they get the match added to their challenges, are sorted and go to
 * `ChatView` as entries. This component supplies rows only for feed posts, and it lays the vote
 * and the pinned message over the top of the list. The measured height of that overlay goes back
 * to `ChatView` as an inset, so that it does not cover messages.
 */
import { useEffect, useEffectEvent, useMemo, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSelector } from 'react-redux';

import type { ChatMessage } from '../../../../api/chat/messages';
import { lobbyRoomId } from '../../../../core/chatRooms';
import type { MatchData } from '../../../../core/records/match';
import type { RootState } from '../../../../core/store';
import { useEnsureLoaded } from '../../../../ui/hooks/useEnsureLoaded';
import { useHasLittleHeight } from '../../../../ui/hooks/useHasLittleHeight';
import { TextView } from '../../../../ui/TextView';
import { palette } from '../../../../ui/theme/palette';
import { chatPlaceholder } from '../../../chat/room/chatPlaceholder';
import { ChatView } from '../../../chat/room/ChatView';
import { sortNewestFirst } from '../../../chat/room/entries';
import { useRoom, useRoomState } from '../../../chat/room/useRoom';
import type { MatchLobbyProps } from '../scenes/sceneProps';
import { CoachFeedRow } from './CoachFeedRow';
import { CommentaryRow } from './CommentaryRow';
import { addMatchToChallenges } from './feed';
import { MediaViewer } from './MediaViewer';
import { PinnedMessageBar } from './PinnedMessageBar';
import { TeamVoting } from './TeamVoting';
import { useIsBanned } from './useIsBanned';
import { useLobbyMatch } from './useLobbyMatch';
import { usePinnedView } from './usePinnedView';

/**
 * One shared object, so the selector returns the same value while the match is absent. A new `{}`
 * each time would cause needless renders and sorting.
 */
const noMatch: MatchData = {};

/** A match's public chat, with posts and commentary about the match. */
export function MatchLobby(props: MatchLobbyProps) {
  const { matchId, sportId, matchStatus, actions, navigation, feedOnClick } = props;
  // Converted because the room and the ban check receive the id as a number. A missing id becomes
  // NaN.
  const userId = Number(useSelector((state: RootState) => state.userReducer.userData.id));
  const match = useSelector(
    ({ leaguesReducer }: RootState) => leaguesReducer.matchData[matchId] ?? noMatch,
  );
  const question = useSelector(({ leaguesReducer }: RootState) => leaguesReducer.question[matchId]);
  // The question for the vote comes with the joined leagues, which are not refreshed while the
  // lobby is open.
  const isVoteLoaded = useSelector(
    ({ leaguesReducer }: RootState) => !!leaguesReducer.joinedMatchData[matchId],
  );
  useEnsureLoaded(isVoteLoaded, () => actions.joinedLeaguesByMatchId(matchId), true);
  const lobbyMatch = useLobbyMatch(matchId);

  const room = useRoom(lobbyRoomId(matchId, sportId), userId, lobbyMatch);
  // Serves only the placeholder; the listed messages come from `view`.
  const state = useRoomState(room);
  const view = usePinnedView(room, lobbyMatch);
  // Keeps the same array when other state changes, such as the overlay's height or the opened
  // post, so the messages are not sorted again.
  const entries = useMemo(
    () => sortNewestFirst(addMatchToChallenges(view.messages, match, matchStatus)),
    [view.messages, match, matchStatus],
  );
  const [openedPost, setOpenedPost] = useState<ChatMessage>();
  // Stays 0 until the overlay reports its first layout.
  const [topHeight, setTopHeight] = useState(0);
  const isBanned = useIsBanned(userId);
  // When height is short, the overlay is hidden by style but stays mounted, so the vote keeps its
  // state. The inset drops to 0 at the same time, which gives the messages the whole area.
  const hasOnlyMessages = useHasLittleHeight();

  // Runs once on mount. The effect event keeps the callback out of the dependencies, so a new
  // function from the parent does not reset the count again.
  const reset = useEffectEvent(() => props.resetUnread());
  useEffect(() => reset(), []);

  // A question in the match data has priority over the one stored separately.
  const vote = match.question ?? question;
  const { pinned } = view;
  return (
    <View style={styles.full}>
      <ChatView
        {...{ room, entries, actions, navigation }}
        kind="lobby"
        openChallenge={props.inviteLeagueInLobby}
        loadOlder={view.readOlder}
        loadNewer={view.readNewer}
        focus={view.focus}
        showNewest={view.showNewest}
        placeholder={chatPlaceholder(state, entries, 'Loading MatchLobby...')}
        composerReplacement={isBanned ? <BanNotice /> : undefined}
        topInset={hasOnlyMessages ? 0 : topHeight}
        overlay={
          (vote || pinned) && (
            <View
              style={[styles.top, hasOnlyMessages && styles.folded]}
              onLayout={({ nativeEvent }) => setTopHeight(nativeEvent.layout.height)}
            >
              {vote && (
                <TeamVoting question={vote} {...{ matchId, matchStatus, userId, actions }} />
              )}
              {pinned && <PinnedMessageBar message={pinned} onPress={view.show} />}
            </View>
          )
        }
        renderFeed={(message, index) => {
          // Messages of other types get no row from here and are left to `ChatView`.
          if (message.type !== 'feed') return undefined;
          // The spelling is that of the data and has to match exactly, or the ball would be drawn
          // as a post of the coach.
          if (message.feed_type === 'commentry') {
            // The entries are sorted newest first, so index 0 is the only row that may play its
            // entrance.
            return <CommentaryRow message={message} isNewest={index === 0} />;
          }
          return (
            <CoachFeedRow
              message={message}
              onPress={() => {
                // A post without a feed type does nothing on a tap. A null `replyTo` becomes
                // undefined, which leaves the optional argument out.
                if (message.feed_type) feedOnClick(message.feed_type, message.replyTo ?? undefined);
              }}
              onPicturePress={() => setOpenedPost(message)}
            />
          );
        }}
      />
      {openedPost && <MediaViewer message={openedPost} onClose={() => setOpenedPost(undefined)} />}
    </View>
  );
}

/**
 * Takes the place of the composer only, so a banned user can still read the lobby.
 */
const BanNotice = () => (
  <TextView extraSmall align="center" style={styles.ban}>
    Due to not following lobby guidelines, you have been banned from sending messages in lobby for
    some days
  </TextView>
);

/**
 * `top` is positioned absolutely and takes no space in the layout, which is why the list needs the
 * inset.
 */
const styles = StyleSheet.create({
  full: { flex: 1 },
  top: {
    position: 'absolute',
    top: 0,
    left: 0,
    right: 0,
    gap: 8,
    padding: 8,
    backgroundColor: palette.background,
  },
  folded: { display: 'none' },
  ban: { margin: 12, padding: 12, borderRadius: 12, backgroundColor: '#5A3A22' },
});
