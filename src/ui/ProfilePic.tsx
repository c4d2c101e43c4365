import { Image } from 'expo-image';
import { View, type StyleProp, type ViewStyle } from 'react-native';

interface ProfilePicProps {
  src?: string;
  sm?: boolean;
  md?: boolean;
  lg?: boolean;
  xl?: boolean;
  /** Colour of the border and of the level's badge. */
  fillColor?: string;
  userLevel?: number | string | null;
  matchLobby?: boolean;
  style?: StyleProp<ViewStyle>;
}

export function ProfilePic({ src, sm, md, lg, xl, fillColor, style }: ProfilePicProps) {
  const side = (sm && 30) || (md && 40) || (lg && 50) || (xl && 80) || 25;
  const picture = { width: side, height: side, borderRadius: side / 2 };
  return (
    <View style={[{ width: side, height: side }, style]}>
      {!!src && (
        <Image source={src} style={[picture, { borderWidth: 1, borderColor: fillColor }]} />
      )}
    </View>
  );
}
