import { Image } from 'expo-image';
import { memo } from 'react';
import { StyleSheet, View } from 'react-native';

import { ProfilePic, type ProfilePicProps } from './game/ProfilePic';

/** A user's profile picture, with a placeholder until it is loaded or if there is none. */
export const Avatar = memo(({ style, ...picture }: ProfilePicProps) => (
  <View style={style}>
    {/* Stays behind the picture. Removing it would render each row of long lists twice. */}
    <Image source={require('../imagesv2/ui/avatar.svg')} style={StyleSheet.absoluteFill} />
    <ProfilePic {...picture} />
  </View>
));
