import { Button } from './Button';

export const TryAgain = ({ onPress }: { onPress: () => void }) => (
  <Button primary sm width={200} label="TRY AGAIN" onPress={onPress} />
);
