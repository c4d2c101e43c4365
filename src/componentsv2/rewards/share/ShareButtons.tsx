import { Image } from 'expo-image';
import { Pressable, StyleSheet, View } from 'react-native';

import type { Channel } from './useMemeSharing';

const buttons: readonly { channel: Channel; label: string; picture: number }[] = [
  {
    channel: 'facebook',
    label: 'Facebook',
    picture: require('../../../imagesv2/rewards/share-facebook.svg'),
  },
  {
    channel: 'whatsapp',
    label: 'WhatsApp',
    picture: require('../../../imagesv2/rewards/share-whatsapp.svg'),
  },
  {
    channel: 'twitter',
    label: 'Twitter',
    picture: require('../../../imagesv2/rewards/share-twitter.svg'),
  },
  {
    channel: 'share',
    label: 'Share',
    picture: require('../../../imagesv2/rewards/share-other.svg'),
  },
  {
    channel: 'download',
    label: 'Download',
    picture: require('../../../imagesv2/rewards/share-download.svg'),
  },
];

export const ShareButtons = ({ onPress }: { onPress: (channel: Channel) => void }) => (
  <View style={styles.row}>
    {buttons.map(({ channel, label, picture }) => (
      <Pressable
        key={channel}
        accessibilityRole="button"
        accessibilityLabel={label}
        onPress={() => onPress(channel)}
        style={({ pressed }) => pressed && styles.pressed}
      >
        <Image source={picture} style={styles.picture} />
      </Pressable>
    ))}
  </View>
);

const styles = StyleSheet.create({
  row: { flexDirection: 'row', justifyContent: 'space-between', marginHorizontal: 8 },
  pressed: { opacity: 0.7 },
  picture: { width: 52, height: 52 },
});
