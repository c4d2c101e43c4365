import { Image } from 'expo-image';
import { useEffect, useEffectEvent } from 'react';
import { Pressable, StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';
import Animated, {
  useAnimatedStyle,
  useSharedValue,
  withSequence,
  withTiming,
} from 'react-native-reanimated';
import { useSelector } from 'react-redux';

import type { Actions } from '../../api';
import { getAadhaarRefusal } from '../../core/aadhaarOutcome';
import { isPlaystoreBuild } from '../../core/config';
import { isClearedByAadhaar, isFromRestrictedState } from '../../core/money/paidPlay';
import type { RootState } from '../../core/store';
import { NavigationService } from '../../shell/NavigationService';
import { Icon } from '../Icon';
import { TextView } from '../TextView';
import { arrowIcons } from '../theme/icons';
import { palette } from '../theme/palette';

interface AadharWarnCardProps {
  style?: StyleProp<ViewStyle>;
  isDocked?: boolean;
  /** 1 makes the card shake. */
  shakeAnimation?: 0 | 1;
  actions?: Pick<Actions, 'updateAadhaarShakeAnimation'>;
}

/** Asks for the Aadhaar check. In the Play Store build, it is required to play for money. */
export function AadharWarnCard(props: AadharWarnCardProps) {
  const isTourRunning = useSelector((state: RootState) => state.userReducer.tooltipCoachMarkStatus);
  const isCleared = useSelector((state: RootState) => isClearedByAadhaar(state.userReducer));
  return isPlaystoreBuild && !isTourRunning && !isCleared && <Card {...props} />;
}

const STEP_DURATION = 50;
const shakeOffsets = [15, -15, 15, 0];

function Card({ style, isDocked, shakeAnimation = 0, actions }: AadharWarnCardProps) {
  // The user's state is restricted, so a check would not help.
  const isRestricted = useSelector((state: RootState) => isFromRestrictedState(state.userReducer));
  const refusal = useSelector((state: RootState) => getAadhaarRefusal(state.userReducer.userData));
  const [title, text] = isRestricted
    ? ['You are from a restricted state', 'Only free leagues are open to you.']
    : refusal
      ? ['Aadhaar not verified', refusal.description]
      : ['Verify your Aadhaar', 'Needed to join paid leagues and deposit money.'];
  const offset = useSharedValue<number>(shakeAnimation);
  const shaking = useAnimatedStyle(() => ({ transform: [{ translateX: offset.value }] }));
  const endShake = useEffectEvent(() => actions?.updateAadhaarShakeAnimation(0));

  useEffect(() => {
    if (shakeAnimation !== 1) return;
    offset.set(
      withSequence(...shakeOffsets.map((step) => withTiming(step, { duration: STEP_DURATION }))),
    );
    setTimeout(() => endShake(), shakeOffsets.length * STEP_DURATION);
  }, [shakeAnimation, offset]);

  return (
    <Animated.View style={[styles.place, isDocked && styles.docked, style, shaking]}>
      <Pressable
        accessibilityRole="button"
        onPress={() => NavigationService.navigate('KycAadhaar')}
        style={styles.card}
      >
        <Image source={require('../../imagesv2/ui/aadhaar.svg')} style={styles.picture} />
        <View style={styles.texts}>
          <TextView h3>{title}</TextView>
          <TextView light>{text}</TextView>
        </View>
        <Icon name={arrowIcons.arrowRight} width={24} height={24} />
      </Pressable>
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  place: { position: 'absolute', bottom: 125, width: '100%', alignItems: 'center' },
  docked: { position: 'relative', bottom: 0, marginBottom: 8 },
  card: {
    width: '94%',
    maxWidth: 500,
    height: 120,
    paddingHorizontal: 16,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    borderWidth: 1,
    borderRadius: 12,
    borderColor: palette.superSubOrange,
    backgroundColor: palette.lightforeground,
  },
  picture: { width: 77, height: 63 },
  texts: { flex: 1, gap: 4 },
});
