import { Button } from '../../ui/Button';
import { TextView } from '../../ui/TextView';

/** Simulates a live update of the list below it. */
export const LiveUpdateButton = ({ onPress }: { onPress: () => void }) => (
  <Button onPress={onPress}>
    <TextView>Live answer</TextView>
  </Button>
);
