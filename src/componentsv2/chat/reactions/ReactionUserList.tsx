import { Image } from 'expo-image';
import { Pressable, StyleSheet, View } from 'react-native';

import type { ReactionDetail } from '../../../api/chat/messages';
import { profileParams } from '../../../core/profileParams';
import { Avatar } from '../../../ui/Avatar';
import { Button } from '../../../ui/Button';
import { Icon } from '../../../ui/Icon';
import { List } from '../../../ui/layout/List';
import { TextView } from '../../../ui/TextView';
import { icons } from '../../../ui/theme/icons';
import { levelColor } from '../../../ui/theme/levelColors';
import { palette } from '../../../ui/theme/palette';
import { TouchOpacity } from '../../../ui/touchables';
import type { ReactionsProps } from './Reactions';

interface ReactionUserListProps extends Pick<
  ReactionsProps,
  'catalogue' | 'navigation' | 'onClose'
> {
  reactions: readonly ReactionDetail[];
  userId: number;
  /** True in the tab with all reactions, where each row shows its own. */
  isAll?: boolean;
  removeOwn: (reactionId: number) => Promise<void>;
}

export const ReactionUserList = ({ reactions, ...rest }: ReactionUserListProps) => (
  <List
    data={reactions}
    keyExtractor={({ reactionId, userDetails }, index) =>
      `${userDetails?.[0]?.userId ?? index} ${reactionId}`
    }
    renderItem={({ item, index }) => <Row {...rest} {...item} isShaded={index % 2 === 0} />}
  />
);

type RowProps = Omit<ReactionUserListProps, 'reactions'> & ReactionDetail & { isShaded: boolean };

function Row({ reactionId, userDetails, userId, catalogue, isAll, isShaded, ...on }: RowProps) {
  const { userId: id, teamName, profilePicture, xp } = userDetails?.[0] ?? {};
  const isOwn = id === userId;
  const openProfile = () => {
    const [name, picture] = [teamName ?? undefined, profilePicture ?? undefined];
    const friend = { teamName: name, friendId: id ?? undefined, profilePicture: picture };
    const params = profileParams(id ?? undefined, { ...friend, xp: xp ?? undefined });
    on.navigation.push('OtherUserProfile', { ...params, src: 'chat' });
    on.onClose();
  };
  return (
    <Pressable
      disabled={isOwn}
      onPress={openProfile}
      style={[styles.row, isShaded && styles.shaded]}
    >
      <View>
        <Avatar
          md
          src={profilePicture}
          userLevel={isAll ? undefined : xp}
          fillColor={isAll ? undefined : levelColor(xp)}
        />
        {isAll && (
          <View style={styles.badge}>
            <Image source={catalogue[reactionId - 1]?.url} style={styles.reaction} />
          </View>
        )}
      </View>
      <TextView smallBold truncate style={styles.name}>
        {teamName}
      </TextView>
      {isOwn ? (
        <TouchOpacity onPress={() => void on.removeOwn(reactionId)} style={styles.remove}>
          <Icon name={icons.deleteIcon} width={18} height={18} fillColor={palette.red} />
          <TextView smallBold ml={4} style={{ color: palette.red }}>
            remove
          </TextView>
        </TouchOpacity>
      ) : (
        <Button quaternary sm width={104} style={styles.profile} onPress={openProfile}>
          <TextView extraSmall>View Profile</TextView>
        </Button>
      )}
    </Pressable>
  );
}

const styles = StyleSheet.create({
  row: {
    minHeight: 56,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    paddingHorizontal: 16,
    paddingVertical: 6,
  },
  shaded: { backgroundColor: palette.lightforeground },
  badge: {
    position: 'absolute',
    right: -4,
    bottom: -2,
    zIndex: 1,
    width: 18,
    height: 18,
    borderRadius: 9,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: '#fff',
  },
  reaction: { width: 12, height: 12 },
  name: { flex: 1 },
  profile: { paddingHorizontal: 0 },
  remove: { width: 'auto', height: 44 },
});
