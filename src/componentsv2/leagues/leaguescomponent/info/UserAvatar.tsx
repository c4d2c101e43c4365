import { StyleSheet, View } from 'react-native';

import { Avatar } from '../../../../ui/Avatar';
import { TextView } from '../../../../ui/TextView';

interface UserAvatarProps {
  picture?: string;
  name?: string;
}

export const UserAvatar = ({ picture, name }: UserAvatarProps) => (
  <View style={styles.user}>
    <Avatar src={picture} />
    <TextView truncate>{name}</TextView>
  </View>
);

const styles = StyleSheet.create({
  user: { flexDirection: 'row', alignItems: 'center', gap: 8 },
});
