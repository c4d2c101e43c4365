import type { Navigation } from '../../shell/NavigationService';
import { useInsets } from '../../ui/hooks/useInsets';
import { Sheet } from '../../ui/overlays/Sheet';
import { palette } from '../../ui/theme/palette';
import { WalletScreen } from './WalletScreen';

interface WalletSheetProps {
  navigation: Pick<Navigation, 'navigate'>;
  onClosed: () => void;
}

/** Opens the wallet in a sheet, which shows only the balance at first. */
export function WalletSheet({ navigation, onClosed }: WalletSheetProps) {
  const { bottom } = useInsets();
  return (
    <Sheet
      isOpen
      onClose={onClosed}
      noHandle
      radius={26}
      snapPoints={[150 + bottom, palette.windowHeight * 0.8]}
    >
      <WalletScreen navigation={navigation} onClose={onClosed} />
    </Sheet>
  );
}
