import { Image } from 'expo-image';
import { StyleSheet, View } from 'react-native';

import { TextView } from '../../../../ui/TextView';

interface UserFaceProps {
  picture?: string;
  name?: string;
}

export const UserFace = ({ picture, name }: UserFaceProps) => (
  <View style={styles.user}>
    <Image source={picture ?? require('../../../../imagesv2/ui/avatar.svg')} style={styles.face} />
    <TextView truncate>{name}</TextView>
  </View>
);

const styles = StyleSheet.create({
  user: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  face: { width: 25, height: 25, borderRadius: 12.5 },
});
