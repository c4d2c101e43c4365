import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { palette } from '../../../ui/theme/palette';
import { TalkBubbleTooltip } from '../../../ui/tour/TalkBubbleTooltip';

interface StepFooterProps {
  /** Shown above the button during the tour for new users. */
  hint?: string | false;
  children: ReactNode;
}

export const StepFooter = ({ hint, children }: StepFooterProps) => (
  <View style={styles.dock}>
    {!!hint && (
      <TalkBubbleTooltip
        text={hint}
        placement="bottom"
        width={180}
        delay={10}
        style={styles.bubble}
      />
    )}
    {children}
  </View>
);

const styles = StyleSheet.create({
  dock: {
    paddingHorizontal: 16,
    paddingVertical: 12,
    borderTopWidth: 1,
    borderTopColor: palette.hairline,
    backgroundColor: palette.background,
  },
  bubble: { position: 'absolute', bottom: 84, alignSelf: 'center', pointerEvents: 'none' },
});
