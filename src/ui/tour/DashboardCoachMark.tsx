// No screen uses this component. It offers the tour of the home screen, and starts it.
import { View } from 'react-native';
import Animated, { useReducedMotion } from 'react-native-reanimated';

import { coachAudioSource } from '../../core/constants';
import { Button } from '../Button';
import { useVoiceClip } from '../hooks/useVoiceClip';
import { TextView } from '../TextView';
import { coachMarkStyles } from '../theme/coachMarkStyles';

interface DashboardCoachMarkProps {
  /** 1 offers the tour, 2 starts it. */
  coachMarkPhase: 1 | 2;
  teamname?: string;
  coachMarkHeight?: number;
  coachMarkAnimation: () => void;
  hideCoachMark: () => void;
}

const dropFrom = (from: number) => ({
  animationName: { from: { opacity: 0, transform: [{ translateY: from }] } },
  animationDuration: 1000,
});

export function DashboardCoachMark(props: DashboardCoachMarkProps) {
  const { coachMarkPhase, teamname, coachMarkHeight, coachMarkAnimation, hideCoachMark } = props;
  const isOffer = coachMarkPhase === 1;
  const height = isOffer ? 180 : coachMarkHeight;
  const isReducedMotion = useReducedMotion();
  useVoiceClip(coachAudioSource.DashboardCoachmark[coachMarkPhase]);

  return (
    <View style={coachMarkStyles.coachMarkTint}>
      <Animated.View
        key={coachMarkPhase}
        style={[
          coachMarkStyles.coachMarkMessage,
          { height },
          !isReducedMotion && dropFrom(isOffer ? -180 : -20),
        ]}
      >
        <View style={coachMarkStyles.coachMarkContent}>
          {isOffer ? (
            <>
              <TextView h2 style={coachMarkStyles.coachMarkTitle}>
                All Set!
              </TextView>
              <TextView body>Hi {teamname}, do you want us to show how to win in Zorvani?</TextView>
              <View style={coachMarkStyles.coachMarkAction}>
                <Button style={{ padding: 12 }} label="No" onPress={() => hideCoachMark()} />
                <Button rounded width={138} onPress={() => coachMarkAnimation()}>
                  <TextView btnDark>Yes,Please</TextView>
                </Button>
              </View>
            </>
          ) : (
            <>
              <TextView smallBold fontSize={20}>
                First of all, you need to select a match. Please select any one match from below.
              </TextView>
              <Button hyperlink style={{ alignSelf: 'flex-end' }} onPress={() => hideCoachMark()}>
                <TextView smallBold underline>
                  Skip
                </TextView>
              </Button>
            </>
          )}
        </View>
      </Animated.View>
    </View>
  );
}
