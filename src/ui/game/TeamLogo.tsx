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

/** In points. The name would cover most of a smaller jersey, and is shown without it. */
const MIN_JERSEY_SIZE = 20;

/** A team's logo, or a jersey if it is missing, cannot be loaded or takes long. */
export function TeamLogo({ uri, team, size, style }: TeamLogoProps) {
  const { isMissing, ...handlers } = useImageFallback(uri);
  const isJerseyHidden = !!team && size < MIN_JERSEY_SIZE;
  return (
    <View style={[{ width: size, height: size }, style]}>
      {isMissing && !isJerseyHidden && <Jersey width={size} height={size} />}
      {isMissing && !!team && (
        <View style={[styles.label, isJerseyHidden && styles.centred]}>
          <TextView
            truncate
            smallBold
            fontSize={10}
            lineHeight={12}
            style={!isJerseyHidden && styles.onJersey}
          >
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
  centred: { top: 0, justifyContent: 'center' },
  onJersey: { paddingHorizontal: 2, borderRadius: 4, backgroundColor: palette.card },
});
