import { Button } from './Button';

/** For what could not be loaded. */
export const TryAgain = ({ onPress }: { onPress: () => void }) => (
  <Button primary sm width={200} label="TRY AGAIN" onPress={onPress} />
);
