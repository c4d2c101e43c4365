import { StyleSheet, View } from 'react-native';

import { LiveRegion } from '../LiveRegion';
import { TextView } from '../TextView';
import { palette } from '../theme/palette';

/** The error message below a field. */
export const FieldError = ({ text }: { text?: string | false }) => (
  <LiveRegion>
    {!!text && (
      <View style={styles.bubble}>
        <TextView extraSmall style={styles.text}>
          {text}
        </TextView>
      </View>
    )}
  </LiveRegion>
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
