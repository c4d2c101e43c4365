import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';

import { screenLoaderAnimation } from './loaderAnimations';
import { LottieLoader } from './LottieLoader';
import { TextView } from './TextView';

interface LoaderProps {
  description?: string;
  style?: StyleProp<ViewStyle>;
}

export function Loader({ description, style }: LoaderProps) {
  return (
    <View accessibilityRole="progressbar" style={[styles.column, style]}>
      <View style={styles.box}>
        <LottieLoader source={screenLoaderAnimation} loop />
      </View>
      {!!description && (
        <TextView body align="center">
          {description}
        </TextView>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  column: { flexGrow: 1, flexShrink: 1, alignItems: 'center', justifyContent: 'center' },
  box: { width: 220, height: 220 },
});
