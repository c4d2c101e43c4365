import { Pressable, StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';

import { ShareEarnIcons } from '../../../imagesv2/rewards/shareEarnIcons';
import { clipboard } from '../../../platform/clipboard';
import { useTimedFlag } from '../../../ui/hooks/useTimedFlag';
import { SvgDrawing } from '../../../ui/SvgDrawing';
import { TextView } from '../../../ui/TextView';
import { palette } from '../../../ui/theme/palette';

interface ReferralCodeBoxProps {
  code?: string;
  style?: StyleProp<ViewStyle>;
}

const DARK = '#151e36';

/** Long codes get a smaller font instead of an ellipsis, since friends have to type them. */
const CODE_WIDTH = 300;

export function ReferralCodeBox({ code = '', style }: ReferralCodeBoxProps) {
  const copied = useTimedFlag(2000);
  const copy = () => void clipboard.setText(code).then(copied.begin, () => {});

  return (
    <View style={style}>
      <View style={styles.box}>
        <View style={styles.texts}>
          <TextView extraSmall opacity={0.6}>
            Your Referral Code
          </TextView>
          <TextView h1 truncate fontSize={Math.min(24, CODE_WIDTH / code.length)} lineHeight={29}>
            {code}
          </TextView>
        </View>
        <Pressable
          accessibilityRole="button"
          accessibilityLabel="copy"
          onPress={copy}
          style={({ pressed }) => [styles.copy, pressed && styles.pressed]}
        >
          <SvgDrawing svg={ShareEarnIcons.copy} width={22} height={24} />
          <TextView extraSmallBold fontSize={10} style={{ color: DARK }}>
            copy
          </TextView>
        </Pressable>
      </View>
      {/* Keeps its height when empty, so that the layout does not move. */}
      <TextView extraSmall align="center" accessibilityLiveRegion="polite" style={styles.copied}>
        {copied.isOn && 'Copied'}
      </TextView>
    </View>
  );
}

const styles = StyleSheet.create({
  box: {
    minHeight: 64,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    paddingLeft: 16,
    paddingRight: 8,
    borderWidth: 1,
    borderStyle: 'dashed',
    borderColor: 'rgba(255, 255, 255, 0.32)',
    borderRadius: 12,
    backgroundColor: palette.card,
  },
  texts: { flex: 1 },
  copy: {
    width: 48,
    height: 48,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 8,
    backgroundColor: '#fff',
  },
  pressed: { opacity: 0.7 },
  copied: { height: 16, lineHeight: 16, color: palette.secondary },
});
