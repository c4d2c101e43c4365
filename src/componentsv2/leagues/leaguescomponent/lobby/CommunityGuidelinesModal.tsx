/*
 * Shows the guidelines as a card over a darkened screen, with a scrolling text and one button.
 * Keyframe styles of Reanimated move it: the card slides in from below the screen and out again
 * while the veil fades, and one flag selects the direction. The button starts the way out and
 * calls `cancelAction` in the same step, so the owner has to keep the modal mounted until the
 * slide is over.
 */
import { useState } from 'react';
import { ScrollView, StyleSheet } from 'react-native';
import Animated, { useReducedMotion } from 'react-native-reanimated';

import { Button } from '../../../../ui/Button';
import { palette } from '../../../../ui/palette';
import { ScreenWindow } from '../../../../ui/ScreenWindow';
import { TextView } from '../../../../ui/TextView';
import { guidelines } from './guidelines';

interface CommunityGuidelinesModalProps {
  visible: boolean;
  /** The owner takes it away a moment later, while it slides out. */
  cancelAction: () => void;
}

/**
 * A shift by the full screen height hides the card whatever its own height is.
 */
const below = { transform: [{ translateY: palette.screenHeight }] };
/**
 * Names only one end of the movement; the other end is the element's normal style. `forwards`
 * holds the last frame, so a card that has slid out stays out of sight until it is unmounted.
 */
const motion = (end: 'from' | 'to', style: object) =>
  ({
    animationName: { [end]: style },
    animationDuration: 600,
    animationTimingFunction: 'ease-out',
    animationFillMode: 'forwards',
  }) as const;

/**
 * Veil and card share the duration of 600 ms, so they finish together.
 */
const comes = { veil: motion('from', { opacity: 0 }), card: motion('from', below) };
const goes = { veil: motion('to', { opacity: 0 }), card: motion('to', below) };

/** How people treat each other in lobbies and chat rooms. */
export const CommunityGuidelinesModal = ({ visible, ...rest }: CommunityGuidelinesModalProps) =>
  visible && <Guidelines {...rest} />;

/**
 * Mounted only while `visible` is true, so `isLeaving` starts as false on each opening.
 */
function Guidelines({ cancelAction }: Omit<CommunityGuidelinesModalProps, 'visible'>) {
  const [isLeaving, setLeaving] = useState(false);
  const isStill = useReducedMotion();
  // With reduced motion there are no animation styles: the card is simply there, and it goes when
  // the owner removes it.
  const moves = isStill ? undefined : isLeaving ? goes : comes;
  const leave = () => {
    // A second tap during the slide must not call `cancelAction` again.
    if (isLeaving) return;
    setLeaving(true);
    cancelAction();
  };

  // The texts themselves serve as keys, so no heading or paragraph may occur twice within one
  // section.
  return (
    <ScreenWindow onBack={cancelAction}>
      <Animated.View style={[styles.veil, moves?.veil]}>
        <Animated.View aria-modal style={[styles.card, moves?.card]}>
          <TextView h3 align="center" accessibilityRole="header" mb={12}>
            Zorvani Gaming Community Guidelines
          </TextView>
          <ScrollView contentContainerStyle={styles.text} style={styles.page}>
            {guidelines.map(({ heading, paragraphs }) => [
              heading && (
                <TextView key={heading} smallBold>
                  {heading}
                </TextView>
              ),
              ...paragraphs.map((paragraph) => (
                <TextView key={paragraph} small opacity={0.8}>
                  {paragraph}
                </TextView>
              )),
            ])}
          </ScrollView>
          <Button primary width="60%" borderRadius={25} style={styles.button} onPress={leave}>
            <TextView btnLight textTransform="uppercase">
              okay
            </TextView>
          </Button>
        </Animated.View>
      </Animated.View>
    </ScreenWindow>
  );
}

/**
 * The text gets the window's height less 300 points for the rest, so 500 in a window of 800. The
 * negative bottom margin lets the button hang 20 points over the card's lower edge.
 */
const styles = StyleSheet.create({
  veil: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: 'rgba(0,0,0,0.6)',
  },
  card: {
    width: '90%',
    paddingTop: 16,
    paddingHorizontal: 16,
    alignItems: 'center',
    borderRadius: 4,
    backgroundColor: palette.darkforeground,
  },
  page: { height: palette.windowHeight - 300, flexGrow: 0 },
  // The last lines end above the button.
  text: { gap: 20, paddingBottom: 36 },
  button: { marginTop: 0, marginBottom: -20 },
});
