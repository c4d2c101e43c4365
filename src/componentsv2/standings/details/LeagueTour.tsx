import { useRef, useState, type RefObject } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import Animated, { useReducedMotion } from 'react-native-reanimated';
import { useSelector } from 'react-redux';

import type { Actions } from '../../../api';
import { callAllEvents } from '../../../core/analytics';
import { coachAudioSource } from '../../../core/constants';
import type { Id } from '../../../core/records/id';
import type { RootState } from '../../../core/store';
import { Button } from '../../../ui/Button';
import { coachMarkStyles } from '../../../ui/coachMarkStyles';
import { Drawing } from '../../../ui/Drawing';
import { palette } from '../../../ui/palette';
import { TextView } from '../../../ui/TextView';
import { useVoiceClip } from '../../../ui/useVoiceClip';

interface LeagueTourProps {
  userId?: Id;
  /** The buttons that the first step explains. */
  buttons: RefObject<View | null>;
  actions: Pick<Actions, 'setCoachMarks' | 'CoachMarkSteps'>;
}

type Step = 1 | 2;

/** The tour's step that stands on this screen. */
const PLACE_IN_TOUR = 8;

/** The coach's tour, if it was under way when the league was opened. */
export function LeagueTour({ userId, buttons, actions }: LeagueTourProps) {
  const isOn = useSelector((state: RootState) => state.userReducer.coachMarkStatus);
  const isHere = useSelector(
    (state: RootState) => state.userReducer.coachMarkSteps === PLACE_IN_TOUR,
  );
  const [step, setStep] = useState<Step | undefined>(isOn ? 1 : undefined);
  if (!step || !isHere) return null;

  const end = () => {
    actions.setCoachMarks();
    actions.CoachMarkSteps(0);
    setStep(undefined);
    callAllEvents(step === 1 ? 'cm_jndleg_invtandrjn_skip' : 'cm_jndleg_rivprf_next', userId);
  };
  const next = () => {
    if (step === 2) return end();
    setStep(2);
    callAllEvents('cm_jndleg_invtandrjn_next', userId);
  };
  return <LeagueCoachMark key={step} {...{ step, buttons, next, end }} />;
}

const texts: Record<Step, string> = {
  1: 'You can invite your Rivals & rejoin the league with another squad',
  2: 'Check your competitors profile by tapping on their profile picture',
};

interface LeagueCoachMarkProps extends Pick<LeagueTourProps, 'buttons'> {
  step: Step;
  next: () => void;
  end: () => void;
}

/** Around the buttons. */
const MARGIN = 6;
/** From there to the first face. */
const TITLES = 38;

/** Darkens all but what it explains. */
function LeagueCoachMark({ step, buttons, next, end }: LeagueCoachMarkProps) {
  const cover = useRef<View>(null);
  const [{ height, top, row }, setRoom] = useState({ height: 0, top: 125, row: 60 });
  const measure = () =>
    cover.current?.measureInWindow((_left, edge, _width, whole) => {
      setRoom((room) => ({ ...room, height: whole }));
      buttons.current?.measureInWindow((_x, start, _wide, high) =>
        setRoom({ height: whole, top: start - edge - MARGIN, row: high + 2 * MARGIN }),
      );
    });
  const isStill = useReducedMotion();
  const hush = useVoiceClip(coachAudioSource.LeagueDetailsCoachmark[step]);
  const quietly = (go: () => void) => () => {
    hush();
    go();
  };
  const isFirst = step === 1;
  return (
    <View ref={cover} aria-modal onLayout={measure} style={styles.cover}>
      <View
        style={[coachMarkStyles.coachMarkTopTint, { height: isFirst ? top : top + row + TITLES }]}
      />
      <View style={styles.middle}>
        {!isFirst && <View style={[coachMarkStyles.coachMarkLeftTint, styles.left]} />}
        {isFirst ? (
          <View style={[coachMarkStyles.coachMarkHighlightTint, styles.buttons, { height: row }]} />
        ) : (
          <View>
            <Animated.View
              style={[
                coachMarkStyles.coachMarkHighlightTint,
                { width: 45, height: height * 0.6 },
                !isStill && grow,
              ]}
            />
            <View style={[coachMarkStyles.coachBottomTint, styles.rest]} />
          </View>
        )}
        {!isFirst && <View style={[coachMarkStyles.coachMarkLeftTint, styles.rest]} />}
      </View>
      {isFirst && <View style={[coachMarkStyles.coachBottomTint, styles.rest]} />}
      <Pressable
        accessibilityLabel="Next"
        accessibilityRole="button"
        onPress={quietly(next)}
        style={[StyleSheet.absoluteFill, styles.touch]}
      />
      <Animated.View
        style={[
          styles.arrow,
          isFirst ? [styles.below, { top: top + row + 16 }] : { left: 104, top: height - 300 },
        ]}
      >
        <Animated.View style={!isStill && bounce}>
          <Drawing svg={isFirst ? arrowUp : arrowLeft} width={40} height={48} />
        </Animated.View>
      </Animated.View>
      <Animated.View
        style={[
          coachMarkStyles.coachMarkMessage,
          styles.message,
          !isFirst && !isStill && slideDown(height),
        ]}
      >
        <View style={coachMarkStyles.coachMarkContent}>
          <TextView extraSmall>{`${step}/2`}</TextView>
          <TextView smallBold fontSize={20}>
            {texts[step]}
          </TextView>
          <View style={coachMarkStyles.coachMarkAction}>
            <Button hyperlink onPress={quietly(end)}>
              <TextView smallBold>Skip</TextView>
            </Button>
            <Button tertiary width={138} onPress={quietly(next)}>
              <TextView btnDark>Next</TextView>
            </Button>
          </View>
        </View>
      </Animated.View>
    </View>
  );
}

const arrow = (path: string) =>
  `<svg xmlns="http://www.w3.org/2000/svg" width="40" height="48" viewBox="0 0 40 48" fill="none"><path d="${path}" stroke="#fff" stroke-width="3" stroke-linecap="round" stroke-linejoin="round"/></svg>`;
const arrowUp = arrow('M20 46V4M8 16L20 4l12 12');
const arrowLeft = arrow('M38 24H4M16 12L4 24l12 12');

const bounce = {
  animationName: {
    from: { transform: [{ translateY: -15 }] },
    '40%': { transform: [{ translateY: -5 }] },
    '75%': { transform: [{ translateY: 5 }] },
    '90%': { transform: [{ translateY: -5 }] },
    to: { transform: [{ translateY: -15 }] },
  },
  animationDuration: 1200,
  animationIterationCount: 'infinite',
} as const;
const grow = {
  animationName: { from: { height: 0 } },
  animationDelay: 200,
  animationDuration: 800,
  animationFillMode: 'backwards',
} as const;
const slideDown = (height: number) =>
  ({
    animationName: { from: { transform: [{ translateY: 60 - height }] } },
    animationDuration: 800,
  }) as const;

const styles = StyleSheet.create({
  cover: { ...StyleSheet.absoluteFill, zIndex: 10, overflow: 'hidden' },
  middle: { flexDirection: 'row' },
  buttons: { width: '100%', borderColor: palette.primary, borderLeftWidth: 0, borderRightWidth: 0 },
  left: { width: 42 },
  rest: { flex: 1 },
  touch: { zIndex: 11 },
  arrow: { position: 'absolute', zIndex: 12, alignItems: 'center' },
  below: { left: 0, right: 0 },
  message: { position: 'absolute', left: 0, right: 0, bottom: 0, minHeight: 180 },
});
