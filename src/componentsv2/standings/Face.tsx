import { Image } from 'expo-image';
import { StyleSheet, View } from 'react-native';

import { ProfilePic, type ProfilePicProps } from '../../ui/ProfilePic';

const nobody = require('../../imagesv2/ui/avatar.svg');

/** Somebody's small picture, or a large one; a plain one until it has come, and for who has none. */
export const Face = ({ src, lg, style }: Pick<ProfilePicProps, 'src' | 'lg' | 'style'>) => (
  <View style={style}>
    <Image source={nobody} style={StyleSheet.absoluteFill} />
    <ProfilePic sm={!lg} lg={lg} src={src} />
  </View>
);
