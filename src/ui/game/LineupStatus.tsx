import { Pressable, StyleSheet } from 'react-native';
import Animated, { useReducedMotion } from 'react-native-reanimated';

import { MarqueeText } from '../MarqueeText';
import { TextView } from '../TextView';
import { palette } from '../theme/palette';

interface LineupStatusProps {
  /** How many players of both lineups are known. */
  lineupcount?: number | null;
  /** The lineups come from an unreliable source, so the badge says "Probable XI". */
  isPoorBroadcastMatch?: boolean;
  /** Needs `lineupCountColor`, too. */
  lineupText?: string;
  lineupCountColor?: string;
  lineupMessage?: string;
  lineupMessageColor?: string;
  borderColor?: string;
  borderRightColor?: string;
  lineupTextHorizontalPadding?: number;
  showAnim?: boolean;
  openLineUpModal?: () => void;
}

const ALL_PLAYERS = 22;
const probableColor = '#5955cf';
/** A brighter tone, which is readable on the dark badge. */
const probableTextColor = '#9D9AF0';

const slideIn = {
  animationName: { from: { opacity: 0, transform: [{ translateX: 60 }] } },
  animationDelay: 500,
  animationDuration: 500,
  animationTimingFunction: 'ease-in',
  animationFillMode: 'backwards',
} as const;

export function LineupStatus(props: LineupStatusProps) {
  const { lineupcount, lineupText, lineupCountColor, lineupMessage, borderRightColor } = props;
  const isReducedMotion = useReducedMotion();
  const isProbable = !!props.isPoorBroadcastMatch && lineupcount != null;
  const messageColour = props.isPoorBroadcastMatch ? probableTextColor : props.lineupMessageColor;
  const message = isProbable ? 'Probable XI' : lineupMessage;
  const bar = borderRightColor
    ? { borderRightWidth: 4, borderRightColor }
    : { borderLeftWidth: 4, borderLeftColor: isProbable ? probableColor : props.borderColor };

  return (
    <Animated.View style={props.showAnim && !isReducedMotion && slideIn}>
      <Pressable
        accessibilityRole="button"
        hitSlop={5}
        onPress={() => props.openLineUpModal?.()}
        style={[styles.badge, bar]}
      >
        {!!lineupText && !!lineupCountColor && (
          <TextView
            extraSmall
            ph={props.lineupTextHorizontalPadding}
            style={{ color: lineupCountColor }}
          >
            {lineupText}
          </TextView>
        )}
        {!props.isPoorBroadcastMatch && lineupcount != null && lineupcount < ALL_PLAYERS && (
          <TextView extraSmall style={{ color: lineupCountColor || '#FFF' }}>
            {lineupcount} in lineups
          </TextView>
        )}
        {!!message && (
          <TextView extraSmall style={{ color: messageColour || '#FFF' }}>
            {message}{' '}
          </TextView>
        )}
        {isProbable && (
          <MarqueeText duration={5400} marqueeDelay={1000} repeatSpacer={20} style={styles.advice}>
            May or may not be playing. Please do your own research.
          </MarqueeText>
        )}
      </Pressable>
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  badge: {
    maxWidth: 132,
    minHeight: 34,
    justifyContent: 'center',
    paddingHorizontal: 6,
    paddingVertical: 2,
    backgroundColor: palette.darkforeground,
  },
  advice: { fontSize: 12 },
});
