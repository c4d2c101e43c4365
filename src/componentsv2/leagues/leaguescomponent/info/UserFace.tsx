import { StyleSheet, View } from 'react-native';

import { Face } from '../../../../ui/Face';
import { TextView } from '../../../../ui/TextView';

interface UserFaceProps {
  picture?: string;
  name?: string;
}

export const UserFace = ({ picture, name }: UserFaceProps) => (
  <View style={styles.user}>
    <Face src={picture} />
    <TextView truncate>{name}</TextView>
  </View>
);

const styles = StyleSheet.create({
  user: { flexDirection: 'row', alignItems: 'center', gap: 8 },
});
