import { Image } from 'expo-image';
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { Coin } from '../../../ui/game/Coin';
import { TextView } from '../../../ui/TextView';
import { palette } from '../../../ui/theme/palette';

interface StepProps {
  picture: number;
  text: string;
  /** The reward. */
  children: ReactNode;
}

const Step = ({ picture, text, children }: StepProps) => (
  <View style={styles.step}>
    <View style={styles.top}>
      <Image source={picture} style={styles.picture} />
      <View style={styles.gets}>
        <TextView extraSmall fontSize={10} opacity={0.8}>
          you get
        </TextView>
        <View style={styles.reward}>{children}</View>
      </View>
    </View>
    <TextView lineHeight={18} mt={8}>
      {text}
    </TextView>
  </View>
);

export const Steps = () => (
  <View style={styles.row}>
    <Step
      picture={require('../../../imagesv2/rewards/refer-a-friend.svg')}
      text="Refer your friend to play in Zorvani"
    >
      <TextView smallBold>Glimmo</TextView>
      <Coin />
    </Step>
    <Step
      picture={require('../../../imagesv2/rewards/friend-deposits.svg')}
      text="Your friend deposits for first time"
    >
      <TextView smallBold>₹5 cash</TextView>
      <Coin kind="cash" />
    </Step>
  </View>
);

const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: 8 },
  step: {
    flex: 1,
    padding: 12,
    borderWidth: 1,
    borderColor: palette.hairline,
    borderRadius: 12,
    backgroundColor: 'rgba(255, 255, 255, 0.08)',
  },
  top: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  picture: { width: 40, height: 40 },
  gets: { alignItems: 'flex-end', gap: 2 },
  reward: { flexDirection: 'row', alignItems: 'center', gap: 4 },
});
