/*
 * Congratulates the user on the signup bonus with a card that slides in over a burst animation.
 * Visibility and amount both live in the common reducer, so the component takes no props and can
 * be mounted permanently. Closing it sends an action instead of changing local state, and the
 * modal disappears when the store reports the new status.
 */
import { Image } from 'expo-image';
import { StyleSheet, View } from 'react-native';
import Animated, { SlideInDown } from 'react-native-reanimated';
import { useSelector } from 'react-redux';

import { actions } from '../../../api';
import type { RootState } from '../../../core/store';
import { LottieLoader } from '../../../ui/animations/LottieLoader';
import { burstAnimation } from '../../../ui/animations/successAnimations';
import { Button } from '../../../ui/Button';
import { Delayed } from '../../../ui/layout/Delayed';
import { Backdrop } from '../../../ui/overlays/Backdrop';
import { TextView } from '../../../ui/TextView';
import { palette } from '../../../ui/theme/palette';

export function SignupBonusModal() {
  const isVisible = useSelector(
    ({ commonReducer }: RootState) => commonReducer.signUpBonusModalVisible,
  );
  const amount = useSelector(({ commonReducer }: RootState) => commonReducer.signUpBonusAmount);
  // Both selectors have to run before this return, because hooks must be called in the same order
  // on every render. A missing or zero amount keeps the modal hidden even if the flag is set, so
  // "You got ₹0" cannot appear.
  if (!isVisible || !amount) return null;
  // Shared by the backdrop and the button, so that both ways out reset the same flag.
  const close = () => actions.updateSignUpBonusModalStatus(false);
  return (
    <Backdrop onBack={close} style={styles.veil}>
      <View style={styles.burst}>
        <Delayed waitBeforeShow={100}>
          <LottieLoader source={burstAnimation} />
        </Delayed>
      </View>
      <Animated.View aria-modal entering={SlideInDown.duration(200)} style={styles.card}>
        <View style={styles.gift}>
          <Image
            source={require('../../../imagesv2/wallet/sign_up_bonus.svg')}
            style={StyleSheet.absoluteFill}
          />
          <TextView smallBold fontSize={36} lineHeight={44} align="center" style={styles.amount}>
            {`₹${amount}`}
          </TextView>
        </View>
        <TextView h2 align="center">
          {`Yayy! You got ₹${amount} Signup bonus`}
        </TextView>
        <Button primary label="AWESOME !" onPress={close} />
      </Animated.View>
    </Backdrop>
  );
}

/**
 * The burst is positioned absolutely and, at 840, is wider than a phone screen. It therefore takes
 * no room from the card, and the veil cuts off what sticks out.
 */
const styles = StyleSheet.create({
  veil: { alignItems: 'center', overflow: 'hidden', padding: 24 },
  burst: { position: 'absolute', width: 840, height: 840 },
  card: {
    alignSelf: 'stretch',
    alignItems: 'center',
    gap: 16,
    padding: 24,
    borderWidth: StyleSheet.hairlineWidth,
    borderColor: palette.divider,
    borderRadius: 20,
    backgroundColor: palette.card,
  },
  gift: { width: 200, height: 196 },
  /** Between the lid and the box of the image. */
  amount: { marginTop: 76 },
});
