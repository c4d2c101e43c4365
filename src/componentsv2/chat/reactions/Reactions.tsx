import { Image } from 'expo-image';
import { StyleSheet } from 'react-native';

import { getReactions } from '../../../api/chat/messages';
import type { ReactionCatalogueEntry } from '../../../core/records/social';
import type { Navigation } from '../../../shell/NavigationService';
import { useLoad } from '../../../ui/hooks/useLoad';
import { Tabs } from '../../../ui/layout/Tabs';
import { Loader } from '../../../ui/Loader';
import { NoMessages } from '../room/chatPlaceholder';
import type { Room } from '../room/Room';
import { countReactions } from './countReactions';
import { ReactionUserList } from './ReactionUserList';

export interface ReactionsProps {
  room: Room;
  messageId: string;
  catalogue: readonly ReactionCatalogueEntry[];
  navigation: Pick<Navigation, 'push'>;
  onClose: () => void;
}

export function Reactions({ room, messageId, catalogue, navigation, onClose }: ReactionsProps) {
  const { data: reactions } = useLoad(() => getReactions(messageId), {
    deps: [messageId],
    refetchOnFocus: false,
  });

  if (!reactions) return <Loader description="Loading Reactions..." contentName="The reactions" />;
  if (reactions.length === 0) return <NoMessages description="No Reactions" />;

  const removeOwn = async (reactionId: number) => {
    if (await room.removeReaction(messageId, reactionId)) onClose();
  };
  const list = { userId: room.userId, catalogue, navigation, onClose, removeOwn };
  return (
    <Tabs
      tabs={[
        {
          key: 'all',
          title: `All ${reactions.length}`,
          content: <ReactionUserList {...list} reactions={reactions} isAll />,
        },
        ...countReactions(reactions)
          .slice(0, catalogue.length)
          .map(([id, count]) => ({
            key: String(id),
            title: String(count),
            icon: <Image source={catalogue[id - 1]?.url} style={styles.icon} />,
            content: (
              <ReactionUserList
                {...list}
                reactions={reactions.filter(({ reactionId }) => reactionId === id)}
              />
            ),
          })),
      ]}
    />
  );
}

const styles = StyleSheet.create({ icon: { width: 18, height: 18 } });
