import { Image } from 'expo-image';
import { Pressable, StyleSheet, View } from 'react-native';

import { clipboard } from '../../../platform/clipboard';
import { CountDown } from '../../../ui/game/CountDown';
import { TextView } from '../../../ui/TextView';
import { bold, regular } from '../../../ui/theme/fonts';
import { palette } from '../../../ui/theme/palette';
import { darkPanelStyle } from '../darkPanelStyle';
import { DashedLine } from './DashedLine';

interface RewardPromoCodeCardProps {
  code?: string;
  title?: string;
  description?: string;
  /** Undefined or empty if the coupon never expires. */
  time?: string;
  giftImage?: string;
}

const HEIGHT = 120;

export function RewardPromoCodeCard(props: RewardPromoCodeCardProps) {
  const { code = '', title, description, time, giftImage } = props;
  return (
    <Pressable
      accessibilityRole="button"
      accessibilityLabel={`Copy code ${code}`}
      onPress={() => void clipboard.setText(code).catch(() => {})}
      style={({ pressed }) => [styles.coupon, pressed && styles.pressed]}
    >
      <View style={styles.strip}>
        <View style={styles.turned}>
          <TextView smallBold truncate align="center" style={styles.code}>
            {code}
          </TextView>
        </View>
      </View>
      <DashedLine isVertical />
      <View style={styles.wide}>
        <View style={styles.texts}>
          <TextView h3 truncate lineHeight={20}>
            {title}
          </TextView>
          <TextView extraSmall truncate2 lineHeight={16} opacity={0.8} style={styles.description}>
            {description}
          </TextView>
          <CountDown callFromComponent="promoCode" matchDate={time} style={times} />
        </View>
        <DashedLine />
        <TextView extraSmallBold truncate align="center" lineHeight={32}>
          {`Copy code "${code}"`}
        </TextView>
      </View>
      <Image
        source={giftImage || require('../../../imagesv2/rewards/gift.svg')}
        contentFit="contain"
        style={styles.gift}
      />
    </Pressable>
  );
}

const times = {
  expires: { fontFamily: regular, fontSize: 12, lineHeight: 16 },
  time: { fontFamily: bold, fontSize: 12 },
};

const styles = StyleSheet.create({
  coupon: { ...darkPanelStyle, height: HEIGHT, flexDirection: 'row', overflow: 'hidden' },
  pressed: { opacity: 0.8 },
  strip: { width: 40, alignItems: 'center', justifyContent: 'center', backgroundColor: '#fff' },
  turned: { width: HEIGHT, paddingHorizontal: 8, transform: [{ rotate: '-90deg' }] },
  code: { letterSpacing: 1, color: palette.ink },
  wide: { flex: 1 },
  texts: { flex: 1, paddingTop: 8, paddingLeft: 12, paddingRight: 88 },
  description: { height: 32 },
  gift: { position: 'absolute', top: 6, right: 4, width: 75, height: 75, pointerEvents: 'none' },
});
