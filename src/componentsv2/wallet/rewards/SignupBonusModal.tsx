import { Image } from 'expo-image';
import { StyleSheet, View } from 'react-native';
import Animated, { SlideInDown } from 'react-native-reanimated';
import { useSelector } from 'react-redux';

import { actions } from '../../../api';
import type { RootState } from '../../../core/store';
import { Button } from '../../../ui/Button';
import { palette } from '../../../ui/palette';
import { ScreenWindow } from '../../../ui/ScreenWindow';
import { TextView } from '../../../ui/TextView';

/** Greets a new user with what the sign-up has brought. */
export function SignupBonusModal() {
  const isVisible = useSelector(
    ({ commonReducer }: RootState) => commonReducer.signUpBonusModalVisible,
  );
  const amount = useSelector(({ commonReducer }: RootState) => commonReducer.signUpBonusAmount);
  if (!isVisible) return null;
  const close = () => actions.updateSignUpBonusModalStatus(false);
  const shown = amount ?? 10;
  return (
    <ScreenWindow onBack={close}>
      <View style={styles.veil}>
        <Animated.View entering={SlideInDown.duration(200)} style={styles.card}>
          <Image
            source={require('../../../imagesv2/wallet/sign_up_bonus.svg')}
            contentFit="contain"
            style={styles.picture}
          />
          <TextView smallBold fontSize={36} style={styles.yellow}>
            {`₹${shown}`}
          </TextView>
          {shown !== 0 && (
            <TextView h2 align="center">
              {`Yayy! You got ₹${shown} Signup bonus`}
            </TextView>
          )}
          <Button primary borderRadius={25} onPress={close}>
            <TextView btnLight>AWESOME !</TextView>
          </Button>
        </Animated.View>
      </View>
    </ScreenWindow>
  );
}

const styles = StyleSheet.create({
  veil: { flex: 1, justifyContent: 'center', padding: 32, backgroundColor: 'rgba(0, 0, 0, 0.7)' },
  card: {
    alignItems: 'center',
    gap: 16,
    padding: 24,
    borderRadius: 20,
    backgroundColor: '#161F37',
  },
  picture: { width: 160, height: 140 },
  yellow: { color: palette.yellow },
});
