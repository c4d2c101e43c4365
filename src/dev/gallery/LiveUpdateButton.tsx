import { Button } from '../../ui/Button';
import { TextView } from '../../ui/TextView';

/** Stands over a list whose rows it brings anew. */
export const LiveUpdateButton = ({ onPress }: { onPress: () => void }) => (
  <Button onPress={onPress}>
    <TextView>Live answer</TextView>
  </Button>
);
