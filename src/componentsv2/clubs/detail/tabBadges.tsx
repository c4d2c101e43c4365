import { Image } from 'expo-image';
import { StyleSheet, View } from 'react-native';

import { palette } from '../../../ui/theme/palette';

export const TalkBadge = () => <View accessibilityLabel="Club Talk is live" style={styles.dot} />;

export const RequestsBadge = () => (
  <Image
    accessibilityLabel="New join requests"
    source={require('../../../imagesv2/club/requests-waiting.svg')}
    style={styles.icon}
  />
);

const styles = StyleSheet.create({
  dot: { width: 10, height: 10, borderRadius: 5, marginLeft: 4, backgroundColor: palette.darkred },
  icon: { width: 16, height: 16, marginLeft: 4 },
});
