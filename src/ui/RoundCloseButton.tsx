import type { StyleProp, ViewStyle } from 'react-native';

import { Icon } from './Icon';
import { IconButton } from './IconButton';
import { icons } from './theme/icons';

interface RoundCloseButtonProps {
  onPress: () => void;
  style?: StyleProp<ViewStyle>;
}

export const RoundCloseButton = ({ onPress, style }: RoundCloseButtonProps) => (
  <IconButton
    accessibilityLabel="Close"
    width={50}
    height={50}
    bgColor="rgba(255, 255, 255, 0.12)"
    style={[{ borderRadius: 25 }, style]}
    onPress={onPress}
  >
    <Icon name={icons.close} width={26} height={26} />
  </IconButton>
);
