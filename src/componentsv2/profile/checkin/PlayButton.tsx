import { Button } from '../../../ui/Button';

interface PlayButtonProps {
  label?: string;
  onPress: () => void;
}

export const PlayButton = ({ label = '▶  PLAY NOW', onPress }: PlayButtonProps) => (
  <Button
    primary
    height={56}
    borderRadius={28}
    shimmerAnimation
    shimmerValue={350}
    label={label}
    fontSize={20}
    onPress={onPress}
  />
);
