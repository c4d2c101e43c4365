/*
 * Turns the state of a page into a cover: nothing, a dimmed spinner, or an error with a button. It
 * keeps no state itself, so after a press on the button the parent has to change `state` before
 * the cover changes.
 */
import { ActivityIndicator, StyleSheet, View } from 'react-native';

import { Button } from '../Button';
import { TextView } from '../TextView';
import { palette } from '../theme/palette';

export type PageState = 'loading' | 'shown' | 'failed';

interface PageCoverProps {
  state: PageState;
  /** The subject of the error message: "This page". */
  contentName: string;
  onRetry: () => void;
}

/** Covers a web page or document until it is loaded, and shows an error if that fails. */
export function PageCover({ state, contentName, onRetry }: PageCoverProps) {
  // Removes the cover completely, so that touches reach the page below.
  if (state === 'shown') return null;
  if (state === 'loading') {
    // `accessible` makes the cover a single element, which screen readers announce as "Loading".
    return (
      <View
        accessible
        accessibilityRole="progressbar"
        accessibilityLabel="Loading"
        style={styles.cover}
      >
        <ActivityIndicator size={60} color="#fff" />
      </View>
    );
  }
  // Only 'failed' is left here. `failure` follows `cover` in the array, so its background replaces
  // the translucent one.
  return (
    <View style={[styles.cover, styles.failure]}>
      <TextView h2 align="center" accessibilityRole="header">
        {contentName} could not be loaded
      </TextView>
      <TextView light align="center" mb={16}>
        Check your connection and try again.
      </TextView>
      <Button primary label="TRY AGAIN" onPress={onRetry} />
    </View>
  );
}

const styles = StyleSheet.create({
  cover: {
    ...StyleSheet.absoluteFill,
    justifyContent: 'center',
    backgroundColor: 'rgba(0, 0, 0, 0.6)',
  },
  failure: { gap: 12, padding: 24, backgroundColor: palette.background },
});
