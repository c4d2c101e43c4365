import { useState } from 'react';
import { Animated, StyleSheet, View } from 'react-native';
import Moving from 'react-native-reanimated';

import { scorePictures, waitingPicture } from '../../../imagesv2/feedback/scorePictures';
import { useLoopingAnimation } from '../../../ui/hooks/useLoopingAnimation';
import { SvgDrawing } from '../../../ui/SvgDrawing';
import { TextView } from '../../../ui/TextView';
import { bold, regular } from '../../../ui/theme/fonts';
import { palette } from '../../../ui/theme/palette';
import { getColourRange, getFadeRange, scores } from './scale';

interface ScoreStageProps {
  score: number;
  touched: boolean;
  thumbX: Animated.Value;
  /** The width of the row of bars, 0 until measured. */
  width: number;
}

/** On low phones, a large image would push the slider out of the sheet. */
const isLowPhone = palette.windowHeight < 700;

const UNTOUCHED_COLOUR = 'rgba(60, 65, 90, 1)';

/** Shows the name and the image of the score. They fade to the next score with the thumb. */
export function ScoreStage({ score, touched, thumbX, width }: ScoreStageProps) {
  const followsThumb = touched && width > 0;
  const clamp = { extrapolate: 'clamp' } as const;
  const backgroundColor = followsThumb
    ? thumbX.interpolate({ ...getColourRange(width, 'colour'), ...clamp })
    : UNTOUCHED_COLOUR;
  const color = followsThumb
    ? thumbX.interpolate({ ...getColourRange(width, 'ink'), ...clamp })
    : '#FFFFFF';

  return (
    <Animated.View style={[styles.stage, { backgroundColor }]}>
      <View style={styles.handle} />
      <Animated.Text
        allowFontScaling={false}
        accessibilityRole="header"
        style={[styles.question, { color }]}
      >
        How much score will you give for us?
      </Animated.Text>
      <View style={styles.layers}>
        {followsThumb ? (
          scores.map(({ lead, name, ink }, index) => {
            // The resting thumb is slightly off its bar, so the lower score would shine through.
            const isOneBelow = index + 1 === score - 1;
            const opacity = isOneBelow ? 0 : thumbX.interpolate(getFadeRange(index + 1, width));
            return (
              <Animated.View
                key={name}
                aria-hidden={index + 1 !== score}
                style={[styles.layer, { opacity }]}
              >
                <Scene picture={scorePictures[index]!} />
                <TextView style={[styles.lead, { color: ink }]}>{lead}</TextView>
                <TextView style={[styles.name, { color: ink }]}>{name}</TextView>
              </Animated.View>
            );
          })
        ) : (
          <View style={styles.layer}>
            <Scene picture={waitingPicture} />
            <TextView style={styles.lead}>move the slider</TextView>
            <TextView style={styles.name}>👇</TextView>
          </View>
        )}
      </View>
    </Animated.View>
  );
}

function Scene({ picture }: { picture: typeof waitingPicture }) {
  const loop = useLoopingAnimation();
  const { x, y } = picture.by;
  const [animation] = useState({
    animationName: { to: { transform: [{ translateX: x }, { translateY: y }] } },
    animationDuration: 900,
    animationDirection: 'alternate',
    animationTimingFunction: 'ease-in-out',
  } as const);
  return (
    <View style={styles.scene}>
      <SvgDrawing svg={picture.scene} width={200} height={200} />
      <Moving.View style={[StyleSheet.absoluteFill, loop(animation)]}>
        <SvgDrawing svg={picture.mover} width={200} height={200} />
      </Moving.View>
    </View>
  );
}

const styles = StyleSheet.create({
  stage: { alignItems: 'center', paddingBottom: 16 },
  handle: {
    width: 36,
    height: 4,
    marginTop: 8,
    marginBottom: 16,
    borderRadius: 2,
    backgroundColor: 'rgba(255, 255, 255, 0.4)',
  },
  question: { fontFamily: bold, fontSize: 18, textAlign: 'center' },
  layers: { width: '100%', height: isLowPhone ? 168 : 268 },
  layer: { ...StyleSheet.absoluteFill, alignItems: 'center' },
  scene: {
    width: 200,
    height: 200,
    ...(isLowPhone && { marginVertical: -50, transform: [{ scale: 0.5 }] }),
  },
  lead: { fontFamily: regular, fontSize: 14, lineHeight: 20 },
  name: { fontFamily: bold, fontSize: 32, lineHeight: 40 },
});
