import { useState } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import Animated from 'react-native-reanimated';

import { Button } from '../Button';
import { useLoopingAnimation } from '../hooks/useLoopingAnimation';
import { useVoiceClip } from '../hooks/useVoiceClip';
import { SvgDrawing } from '../SvgDrawing';
import { TextView } from '../TextView';
import { coachMarkStyles } from '../theme/coachMarkStyles';

interface Hole {
  top: number;
  left: number;
  width: number;
  height: number;
}

export interface SpotlightStep {
  /** The highlighted area, for a screen of this size. */
  hole: (width: number, height: number) => Hole;
  text: string;
  /** Such as "3/7". */
  counter?: string;
  voiceUrl?: string;
}

interface SpotlightProps extends SpotlightStep {
  nextLabel?: string;
  onNext: () => void;
  onSkip: () => void;
  /** Called when the target can be measured. */
  onLayout?: () => void;
}

const MESSAGE_HEIGHT = 180;
const ARROW_HEIGHT = 48;

/**
 * A step of the coach's tour: darkens everything except its target, with an explanation. A tap
 * anywhere continues.
 */
export function Spotlight(props: SpotlightProps) {
  const { hole, text, counter, voiceUrl, nextLabel = 'Next', onNext, onSkip } = props;
  const [area, setArea] = useState({ width: 0, height: 0 });
  const loop = useLoopingAnimation();
  const stopVoice = useVoiceClip(voiceUrl);
  const withVoiceStopped = (callback: () => void) => () => {
    stopVoice();
    callback();
  };

  const { top, left, width, height } = hole(area.width, area.height);
  const holeBottom = top + height;
  // Moves the message to the top if it would cover the target.
  const isMessageAbove = holeBottom > area.height - MESSAGE_HEIGHT;
  return (
    <View
      aria-modal
      onLayout={({ nativeEvent }) => {
        setArea(nativeEvent.layout);
        props.onLayout?.();
      }}
      style={styles.cover}
    >
      <View style={[coachMarkStyles.coachMarkTopTint, { height: top }]} />
      <View style={[styles.row, { height }]}>
        <View style={[coachMarkStyles.coachMarkLeftTint, { width: left }]} />
        <View style={[coachMarkStyles.coachMarkCenterTints, { width }]} />
        <View style={[coachMarkStyles.coachMarkLeftTint, styles.rest]} />
      </View>
      <View style={[coachMarkStyles.coachBottomTint, styles.rest]} />
      <Pressable
        accessibilityLabel={nextLabel}
        accessibilityRole="button"
        onPress={withVoiceStopped(onNext)}
        style={[StyleSheet.absoluteFill, styles.touch]}
      />
      <View
        style={[
          styles.arrow,
          { left, width, top: isMessageAbove ? top - ARROW_HEIGHT - 16 : holeBottom + 16 },
        ]}
      >
        <Animated.View style={loop(bounce)}>
          <SvgDrawing svg={isMessageAbove ? arrowDown : arrowUp} width={40} height={ARROW_HEIGHT} />
        </Animated.View>
      </View>
      <View
        style={[
          coachMarkStyles.coachMarkMessage,
          styles.message,
          isMessageAbove ? styles.high : styles.low,
        ]}
      >
        <View style={coachMarkStyles.coachMarkContent}>
          {!!counter && <TextView extraSmall>{counter}</TextView>}
          <TextView smallBold fontSize={20}>
            {text}
          </TextView>
          <View style={coachMarkStyles.coachMarkAction}>
            <Button hyperlink label="Skip" fontSize={14} onPress={withVoiceStopped(onSkip)} />
            <Button tertiary width={138} label={nextLabel} onPress={withVoiceStopped(onNext)} />
          </View>
        </View>
      </View>
    </View>
  );
}

const arrow = (path: string) =>
  `<svg xmlns="http://www.w3.org/2000/svg" width="40" height="48" viewBox="0 0 40 48" fill="none"><path d="${path}" stroke="#fff" stroke-width="3" stroke-linecap="round" stroke-linejoin="round"/></svg>`;
const arrowUp = arrow('M20 46V4M8 16L20 4l12 12');
const arrowDown = arrow('M20 2v42M8 32l12 12 12-12');

const bounce = {
  animationName: {
    from: { transform: [{ translateY: -15 }] },
    '40%': { transform: [{ translateY: -5 }] },
    '75%': { transform: [{ translateY: 5 }] },
    '90%': { transform: [{ translateY: -5 }] },
    to: { transform: [{ translateY: -15 }] },
  },
  animationDuration: 1200,
} as const;

const styles = StyleSheet.create({
  cover: { ...StyleSheet.absoluteFill, zIndex: 10, overflow: 'hidden' },
  row: { flexDirection: 'row' },
  rest: { flex: 1 },
  touch: { zIndex: 11 },
  arrow: { position: 'absolute', zIndex: 12, alignItems: 'center' },
  message: { position: 'absolute', left: 0, right: 0, minHeight: MESSAGE_HEIGHT },
  high: { top: 0 },
  low: { bottom: 0 },
});
