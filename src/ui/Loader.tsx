import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';

import { screenLoaderAnimation } from './animations/loaderAnimations';
import { LottieLoader } from './animations/LottieLoader';
import { LiveRegion } from './LiveRegion';
import { LoadingText } from './LoadingText';

interface LoaderProps {
  description?: string;
  /** The subject of the message that replaces the description if loading fails: "The leagues". */
  contentName?: string;
  style?: StyleProp<ViewStyle>;
}

export function Loader({ description, contentName, style }: LoaderProps) {
  return (
    <LiveRegion accessibilityRole="progressbar" style={[styles.column, style]}>
      <View style={styles.box}>
        <LottieLoader source={screenLoaderAnimation} loop />
      </View>
      <LoadingText body align="center" {...{ description, contentName }} />
    </LiveRegion>
  );
}

const styles = StyleSheet.create({
  column: { flexGrow: 1, flexShrink: 1, alignItems: 'center', justifyContent: 'center' },
  box: { width: 220, height: 220 },
});
