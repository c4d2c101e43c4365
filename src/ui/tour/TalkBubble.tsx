import type { ReactNode } from 'react';
import {
  StyleSheet,
  View,
  type DimensionValue,
  type StyleProp,
  type ViewStyle,
} from 'react-native';

import { FormAlert } from '../forms/FormAlert';
import { TextView } from '../TextView';
import { palette } from '../theme/palette';

export interface TalkBubbleProps {
  text?: string;
  /** Read instead of a text that is unclear without its place. */
  accessibilityLabel?: string;
  /** "top" and "bottom" put the arrow on that side. With other values, there is none. */
  placement?: string;
  /** Moves the arrow, which is centred by default. */
  arrow?: StyleProp<ViewStyle>;
  width?: DimensionValue;
  height?: number;
  textph?: number;
}

interface BubbleContent {
  /** For tips that the user has not asked for. Reading them out would interrupt a screen reader. */
  isTip?: boolean;
  style?: StyleProp<ViewStyle>;
  children?: ReactNode;
}

export function TalkBubble(props: TalkBubbleProps & BubbleContent) {
  const { text, placement, arrow, width = 100, height = 40, textph, style, children } = props;
  const BubbleText = props.isTip ? TextView : FormAlert;
  return (
    <View style={[bubbleStyles.box, { width, minHeight: height }, style]}>
      {placement === 'top' && <View style={[bubbleStyles.up, styles.above, arrow]} />}
      {!!text && (
        <BubbleText
          smallBold
          accessibilityLabel={props.accessibilityLabel}
          align="center"
          ph={textph}
          style={styles.text}
        >
          {text}
        </BubbleText>
      )}
      {children}
      {placement === 'bottom' && <View style={[bubbleStyles.down, styles.below, arrow]} />}
    </View>
  );
}

const arrowShape: ViewStyle = {
  width: 20,
  height: 10,
  borderLeftWidth: 10,
  borderRightWidth: 10,
  borderColor: 'transparent',
};

export const bubbleStyles = StyleSheet.create({
  box: {
    padding: 4,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 5,
    backgroundColor: palette.help,
  },
  up: { ...arrowShape, borderBottomWidth: 10, borderBottomColor: palette.help },
  down: { ...arrowShape, borderTopWidth: 10, borderTopColor: palette.help },
});

const styles = StyleSheet.create({
  above: { position: 'absolute', top: -10 },
  below: { position: 'absolute', bottom: -10 },
  text: { color: '#000' },
});
