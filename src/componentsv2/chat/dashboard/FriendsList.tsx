import { useState } from 'react';
import { Pressable, ScrollView, StyleSheet, View } from 'react-native';

import { profileParams } from '../../../core/profileParams';
import type { RivalListEntry } from '../../../core/records/social';
import type { Navigation } from '../../../shell/NavigationService';
import { Avatar } from '../../../ui/Avatar';
import { SkeletonBlock } from '../../../ui/SkeletonBlock';
import { TextView } from '../../../ui/TextView';
import { levelColor } from '../../../ui/theme/levelColors';

interface FriendsListProps {
  players: readonly RivalListEntry[];
  isLoaded: boolean;
  navigation: Pick<Navigation, 'navigate'>;
}

const MAX_SHOWN = 10;
/** `ChatTab` continues it behind the status bar. */
export const headerBand = { height: 132, backgroundColor: '#5956D6' };

export function FriendsList({ players, isLoaded, navigation }: FriendsListProps) {
  // Loading other lists of rivals empties the stored one for a moment.
  const [shown, setShown] = useState(players);
  if (players.length > 0 && players !== shown) setShown(players);

  const open = (player: RivalListEntry) => {
    const { id: friendId, team_name: teamName, level: xp } = player;
    const friend = { teamName, friendId, profilePicture: player.profile_photo_small, xp };
    navigation.navigate('OtherUserProfile', { ...profileParams(friendId, friend), src: 'chat' });
  };
  return (
    <View style={styles.band}>
      <TextView smallBold accessibilityRole="header" style={styles.title}>
        Players to add rival
      </TextView>
      <ScrollView
        horizontal
        showsHorizontalScrollIndicator={false}
        contentContainerStyle={styles.players}
      >
        {!isLoaded &&
          Array.from({ length: 6 }, (_, index) => (
            <View key={index} style={styles.player}>
              <SkeletonBlock width={48} height={48} radius={24} />
            </View>
          ))}
        {shown.slice(0, MAX_SHOWN).map((player) => (
          <Pressable
            key={player.id}
            accessibilityRole="button"
            accessibilityLabel={`Profile of ${player.team_name}`}
            onPress={() => open(player)}
            style={styles.player}
          >
            <Avatar
              lg
              src={player.profile_photo_small}
              userLevel={player.level}
              fillColor={levelColor(player.level)}
            />
            <TextView extraSmall truncate textTransform="capitalize" style={styles.name}>
              {player.team_name}
            </TextView>
          </Pressable>
        ))}
      </ScrollView>
    </View>
  );
}

const styles = StyleSheet.create({
  band: {
    ...headerBand,
    paddingTop: 12,
    borderBottomLeftRadius: 16,
    borderBottomRightRadius: 16,
  },
  title: { paddingHorizontal: 16 },
  players: { gap: 4, paddingHorizontal: 8, paddingTop: 8 },
  player: { width: 68, alignItems: 'center', gap: 10 },
  name: { maxWidth: 64 },
});
