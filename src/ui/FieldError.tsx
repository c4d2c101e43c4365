import { StyleSheet, View } from 'react-native';

import { palette } from './palette';
import { TextView } from './TextView';

/**
 * What is wrong with a field, under it. Its place is there before: screen readers tell what changes in
 * one, and not what comes together with it. Android would leave out a view that draws nothing.
 */
export const FieldError = ({ text }: { text?: string | false }) => (
  <View accessibilityLiveRegion="polite" collapsable={false}>
    {!!text && (
      <View style={styles.bubble}>
        <TextView extraSmall style={styles.text}>
          {text}
        </TextView>
      </View>
    )}
  </View>
);

const styles = StyleSheet.create({
  bubble: {
    alignSelf: 'flex-start',
    marginTop: 4,
    paddingVertical: 4,
    paddingHorizontal: 8,
    borderRadius: 4,
    backgroundColor: '#ef6d6d',
  },
  // White could not be read on it.
  text: { color: palette.ink },
});
