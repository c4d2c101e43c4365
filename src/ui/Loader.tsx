import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';

import { Delayed } from './Delayed';
import { screenLoaderAnimation } from './loaderAnimations';
import { LottieLoader } from './LottieLoader';
import { TextView } from './TextView';

interface LoaderProps {
  description?: string;
  /** Takes the place of the description when it has loaded for long: "The leagues". */
  what?: string;
  style?: StyleProp<ViewStyle>;
}

/** After so many milliseconds nobody believes any more that it will be there soon. */
const LONG = 10_000;

export function Loader({ description, what, style }: LoaderProps) {
  const text = !!description && (
    <TextView body align="center">
      {description}
    </TextView>
  );
  return (
    <View accessibilityRole="progressbar" style={[styles.column, style]}>
      <View style={styles.box}>
        <LottieLoader source={screenLoaderAnimation} loop />
      </View>
      {what ? (
        <Delayed waitBeforeShow={LONG} fallBack={text}>
          <TextView body align="center">
            {`${what} do not load. Trying again…`}
          </TextView>
        </Delayed>
      ) : (
        text
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  column: { flexGrow: 1, flexShrink: 1, alignItems: 'center', justifyContent: 'center' },
  box: { width: 220, height: 220 },
});
