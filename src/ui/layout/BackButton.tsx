import { Icon } from '../Icon';
import { IconButton } from '../IconButton';
import { icons } from '../theme/icons';

export const BackButton = ({ onPress }: { onPress?: () => void }) => (
  <IconButton accessibilityLabel="Back" width={50} height={50} onPress={onPress}>
    <Icon name={icons.back} width={22} height={22} />
  </IconButton>
);
