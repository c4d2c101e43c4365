import { StyleSheet, View } from 'react-native';

import { palette } from './palette';
import { TextView } from './TextView';

/**
 * The error message below a field. The outer view is always rendered, since screen readers announce
 * changes inside a live region, but not a new region. `collapsable` keeps Android from removing it
 * while it is empty.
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
  // White text would be unreadable on this colour.
  text: { color: palette.ink },
});
