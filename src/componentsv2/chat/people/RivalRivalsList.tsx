/*
 * Lists the rivals of another user, with titles above the rows and a text for when there are none.
 * Tapping a row opens that rival's profile, and pulling down calls `reload`. The rows come from
 * the parent, so a reload shows only once new `rivals` are passed in.
 */
import { StyleSheet, View } from 'react-native';

import { profileParams } from '../../../core/profileParams';
import { sameId, type Id } from '../../../core/records/id';
import type { RivalListEntry, RivalProfile } from '../../../core/records/social';
import type { Navigation } from '../../../shell/NavigationService';
import { EmptyState } from '../../../ui/EmptyState';
import { RivalRow, RivalTitles } from '../../../ui/game/RivalRows';
import { useStableCallback } from '../../../ui/hooks/useStableCallback';
import { List } from '../../../ui/layout/List';

interface RivalRivalsListProps {
  profile: RivalProfile;
  /** Undefined until loaded. */
  rivals?: readonly RivalListEntry[];
  reload: () => Promise<unknown>;
  myId?: Id;
  navigation: Pick<Navigation, 'navigate' | 'push'>;
}

export function RivalRivalsList(props: RivalRivalsListProps) {
  const { profile, rivals, reload, myId, navigation } = props;
  // The same function goes to every row, which gets its rival back as the argument, so no row
  // needs a callback of its own.
  const open = useStableCallback((rival: RivalListEntry) => {
    // The level is passed on under the name `xp`, which is what the profile's parameters call it
    // here.
    const { id: friendId, team_name: teamName, level: xp } = rival;
    const profilePicture = rival.profile_photo_small;
    // The signed-in user can be in this list too, and has a separate screen.
    if (sameId(friendId, myId)) return navigation.navigate('MyProfile');
    const friend = { teamName, friendId, profilePicture, xp };
    navigation.push('OtherUserProfile', profileParams(friendId, friend));
  });
  const invitation = profile.is_friend ? '' : 'Add him as your Rival to play with him regularly.';

  return (
    <List
      data={rivals}
      keyExtractor={({ id }, index) => String(id ?? index)}
      renderItem={({ item, index }) => (
        <RivalRow rival={item} isShaded={index % 2 === 0} onPress={open} />
      )}
      onRefresh={reload}
      ListHeaderComponent={rivals?.length ? <RivalTitles /> : undefined}
      empty={
        <View style={styles.empty}>
          <EmptyState
            imageUrl={require('../../../imagesv2/chat/rivals-shake-hands.svg')}
            height={100}
            description={`${profile.team_name ?? ''} doesn't have any Rivals yet. ${invitation}`}
          />
        </View>
      }
    />
  );
}

const styles = StyleSheet.create({ empty: { flex: 1, paddingVertical: 24 } });
