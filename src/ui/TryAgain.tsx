import { Button } from './Button';
import { TextView } from './TextView';

/** For what could not be loaded. */
export const TryAgain = ({ onPress }: { onPress: () => void }) => (
  <Button primary sm width={200} onPress={onPress}>
    <TextView smallBold>TRY AGAIN</TextView>
  </Button>
);
