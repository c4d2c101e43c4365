import { Image } from 'expo-image';
import { StyleSheet, View } from 'react-native';

import type { Actions } from '../../../api';
import type { Club, ClubChatSummary } from '../../../core/records/social';
import type { Navigation } from '../../../shell/NavigationService';
import { ClubEmblem } from '../../../ui/game/ClubEmblem';
import { SkeletonBlock } from '../../../ui/SkeletonBlock';
import { palette } from '../../../ui/theme/palette';
import { decrementUnread } from '../list/markChatRead';
import { ChatRow } from './ChatRow';
import { formatClubMessage } from './summarizeClubChat';

interface ClubCardProps {
  /** Undefined if the user is in no club. */
  club?: Club;
  /** True once the store knows whether the user is in a club. */
  isLoaded: boolean;
  summary: ClubChatSummary;
  actions: Pick<Actions, 'setClubChatList'>;
  navigation: Pick<Navigation, 'navigate'>;
}

/** Opens the user's club, or the list of clubs if the user is in none. */
export function ClubCard({ club, isLoaded, summary, actions, navigation }: ClubCardProps) {
  if (!club && !isLoaded) {
    return (
      <View style={styles.bone}>
        <SkeletonBlock width="100%" height={60} radius={12} />
      </View>
    );
  }
  if (club?.id === undefined) {
    return (
      <ChatRow
        picture={
          <Image
            source={require('../../../imagesv2/chat/create-or-join.svg')}
            style={styles.invitation}
          />
        }
        title="Create or Join Club"
        titleColor="#8F8DFF"
        line="Gang up with your squad here."
        isDimmed
        onPress={() => navigation.navigate('Clubs')}
      />
    );
  }
  const open = () => {
    if (summary.unread) {
      const { message = '', type = '', createdAt = '' } = summary;
      actions.setClubChatList(message, type, createdAt, 0);
      decrementUnread();
    }
    navigation.navigate('ClubDetail', { clubId: club.id });
  };
  return (
    <ChatRow
      picture={
        <View style={styles.emblem}>
          <ClubEmblem picture={club.dp} level={club.admin_level} width={36} />
        </View>
      }
      title={`${club.club_name ?? 'Your'} Club`}
      titleColor={palette.yellow}
      isName
      at={summary.createdAt}
      line={formatClubMessage(summary) || club.description}
      unread={summary.unread}
      onPress={open}
    />
  );
}

const styles = StyleSheet.create({
  bone: { marginHorizontal: 16, marginBottom: 8 },
  invitation: { width: 50, height: 46 },
  emblem: { width: 50, alignItems: 'center' },
});
