import { StyleSheet, View } from 'react-native';
import Animated from 'react-native-reanimated';

import { useModalInsets } from '../hooks/useModalInsets';
import { useSlideInAndOut } from '../hooks/useSlideInAndOut';
import { SvgDrawing } from '../SvgDrawing';
import { TextView } from '../TextView';
import { profileIcons } from '../theme/icons';
import { palette } from '../theme/palette';

interface XpToastProps {
  xp?: number;
  hideErrorMessage: () => void;
  getAge?: () => number;
}

export function XpToast({ xp, hideErrorMessage, getAge }: XpToastProps) {
  const { bottom } = useModalInsets();
  const sliding = useSlideInAndOut({
    from: 100 + bottom,
    duration: 250,
    leaveAfter: 2000,
    endAfter: 3000,
    getAge,
    onEnd: hideErrorMessage,
  });
  return (
    <View style={[styles.row, { bottom: 30 + bottom }]}>
      <Animated.View role="alert" style={[styles.pill, sliding]}>
        <TextView h3 style={styles.amount}>
          +{xp}
        </TextView>
        <SvgDrawing svg={profileIcons.xpBadge} width={20} height={20} />
      </Animated.View>
    </View>
  );
}

const styles = StyleSheet.create({
  row: {
    position: 'absolute',
    zIndex: 100,
    left: 0,
    right: 0,
    alignItems: 'center',
    pointerEvents: 'none',
  },
  pill: {
    minWidth: 70,
    height: 30.5,
    paddingHorizontal: 8,
    borderRadius: 3,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 4,
    backgroundColor: palette.secondary,
  },
  amount: { color: palette.darkforeground },
});
