import { Image } from 'expo-image';
import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';

import { useImageFallback } from '../hooks/useImageFallback';
import { TextView } from '../TextView';
import { palette } from '../theme/palette';
import { Jersey } from './Jersey';

interface TeamLogoProps {
  uri?: string;
  /** The team's short name, if nothing else tells the team. Written on the jersey. */
  team?: string;
  size: number;
  style?: StyleProp<ViewStyle>;
}

/** A team's logo, or a jersey if it is missing, cannot be loaded or takes long. */
export function TeamLogo({ uri, team, size, style }: TeamLogoProps) {
  const { isMissing, ...handlers } = useImageFallback(uri);
  return (
    <View style={[{ width: size, height: size }, style]}>
      {isMissing && <Jersey width={size} height={size} />}
      {isMissing && !!team && (
        <View style={styles.label}>
          <TextView truncate smallBold fontSize={10} lineHeight={12} style={styles.team}>
            {team}
          </TextView>
        </View>
      )}
      {/* Stays after a failure, since Android loads it again once it is online. */}
      {!!uri && (
        <Image
          source={uri}
          contentFit="contain"
          recyclingKey={uri}
          {...handlers}
          style={StyleSheet.absoluteFill}
        />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  // Wider than small logos.
  label: { position: 'absolute', bottom: 0, left: -8, right: -8, alignItems: 'center' },
  team: { paddingHorizontal: 2, borderRadius: 4, backgroundColor: palette.card },
});
