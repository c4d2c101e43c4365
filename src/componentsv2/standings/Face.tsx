import { Image } from 'expo-image';
import { StyleSheet, View } from 'react-native';

import { ProfilePic } from '../../ui/ProfilePic';

const nobody = require('../../imagesv2/ui/avatar.svg');

/** Somebody's picture in a row of many; a plain one until it has come, and for who has none. */
export const Face = ({ src }: { src?: string | null }) => (
  <View>
    <Image source={nobody} style={StyleSheet.absoluteFill} />
    <ProfilePic sm src={src} />
  </View>
);
