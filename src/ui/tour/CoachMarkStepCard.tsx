import { Image } from 'expo-image';
import { StyleSheet, View } from 'react-native';
import Animated, { useReducedMotion } from 'react-native-reanimated';

import { coachAudioSource } from '../../core/constants';
import { Button } from '../Button';
import { useVoiceClip } from '../hooks/useVoiceClip';
import { FullScreenModal } from '../overlays/FullScreenModal';
import { TextView } from '../TextView';
import { palette } from '../theme/palette';

const cards = {
  PickSquad: {
    heading: '1st Step',
    body: 'Pick players\nwho will\nperform best\nin this match.',
    label: "LET'S PICK SQUAD",
    picture: require('../../imagesv2/tour/pick_player.svg'),
  },
  JoinLeague: {
    heading: '2nd Step',
    body: 'Join a contest\nto compete\nwith squads\nof other users.',
    label: "LET'S JOIN LEAGUE",
    picture: require('../../imagesv2/tour/cricket.svg'),
  },
  JoinedLeague: {
    heading: '3rd Step',
    body: 'Track joined\nleagues to see\nwho is on top\nafter match is live.\n',
    label: 'TRACK JOINED LEAGUES',
    picture: require('../../imagesv2/tour/trophy.svg'),
  },
  Dashboard: {
    heading: 'Welcome to Zorvani',
    body: 'You got ₹25\nbonus to start\nplaying 🤑',
    label: "LET'S PLAY",
    picture: require('../../imagesv2/tour/wallet.svg'),
  },
} as const;

interface CoachMarkStepCardProps {
  component: keyof typeof cards;
  hideFullview: () => void;
}

/**
 * Introduces a step of the coach's tour. The green panel covers the screen three seconds later,
 * when the coach speaks.
 */
export function CoachMarkStepCard({ component, hideFullview }: CoachMarkStepCardProps) {
  const { heading, body, label, picture } = cards[component];
  const isReducedMotion = useReducedMotion();
  const stopVoice = useVoiceClip(coachAudioSource.FullViewCoachmark[component]);
  const close = () => {
    stopVoice();
    hideFullview();
  };

  return (
    <FullScreenModal transparent>
      <View style={styles.tint}>
        <Animated.View style={[styles.panel, !isReducedMotion && slideIn]} />
        <Animated.View style={[styles.disc, !isReducedMotion && fadeIn(600)]}>
          <Image source={picture} style={styles.picture} />
        </Animated.View>
        <View style={styles.texts}>
          <TextView fontSize={isSmall ? 18 : 24}>{heading}</TextView>
          <TextView smallBold fontSize={isSmall ? 20 : 45}>
            {body}
          </TextView>
        </View>
        <View style={styles.bottom}>
          <Image
            source={require('../../imagesv2/tour/coach.svg')}
            contentFit="contain"
            contentPosition="bottom"
            style={styles.coach}
          />
          <Animated.View style={[styles.button, !isReducedMotion && fadeIn(800)]}>
            <Button tertiary label={label} onPress={close} style={styles.narrow} />
          </Animated.View>
        </View>
      </View>
    </FullScreenModal>
  );
}

const width = palette.windowWidth;
const isSmall = width <= 400;

const delayed = { animationDelay: 3000, animationFillMode: 'backwards' } as const;
const slideIn = {
  ...delayed,
  // Before the animation, a strip of the panel is visible at the left edge.
  animationName: { from: { transform: [{ translateX: 100 - width }] } },
  animationDuration: 600,
  animationTimingFunction: 'linear',
} as const;
const fadeIn = (animationDuration: number) => ({
  ...delayed,
  animationName: { from: { opacity: 0 } },
  animationDuration,
});

const styles = StyleSheet.create({
  tint: { flex: 1, overflow: 'hidden', backgroundColor: 'rgba(0,0,0,0.6)' },
  panel: { position: 'absolute', width, height: '100%', backgroundColor: '#2EB444' },
  disc: {
    width: width / 1.8,
    height: width / 1.8,
    marginTop: -width / 6,
    marginLeft: -width / 6,
    borderRadius: width,
    backgroundColor: '#FFF',
    opacity: 0.8,
  },
  picture: { position: 'absolute', top: '45%', left: '40%', width: 86, height: 86 },
  texts: { gap: 4, padding: 16 },
  bottom: { flex: 1, flexDirection: 'row', alignItems: 'flex-end' },
  coach: { flex: 1, height: '100%' },
  button: { marginRight: 16, marginBottom: width <= 414 ? 70 : 120 },
  narrow: { paddingHorizontal: 16 },
});
