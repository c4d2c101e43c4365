import { Image } from 'expo-image';
import { View } from 'react-native';

import { moneyMarks } from '../../../imagesv2/wallet/moneyMarks';
import { SvgDrawing } from '../../../ui/SvgDrawing';
import { icons } from '../../../ui/theme/icons';

const coins: Record<string, string> = {
  perq: moneyMarks.glimmo,
  cash: moneyMarks.cash,
  xp: icons.xpBadge,
};

interface RewardIconProps {
  /** "perq", "cash" or "xp". Other types show a duck. */
  type?: string;
  size: number;
}

export function RewardIcon({ type = '', size }: RewardIconProps) {
  const coin = coins[type];
  if (coin) {
    return (
      <View>
        <SvgDrawing svg={coin} width={size} height={size} />
      </View>
    );
  }
  return (
    <Image
      source={require('../../../imagesv2/profile/nothing-won.svg')}
      style={{ width: size, height: size }}
    />
  );
}
