import type { Navigation } from '../../shell/NavigationService';
import { palette } from '../../ui/palette';
import { Sheet } from '../../ui/Sheet';
import { WalletScreen } from './WalletScreen';

interface WalletSheetProps {
  navigation: Pick<Navigation, 'navigate'>;
  onClosed: () => void;
}

/** The wallet over another screen: first its balance alone. */
export const WalletSheet = ({ navigation, onClosed }: WalletSheetProps) => (
  <Sheet
    isOpen
    onClose={onClosed}
    noHandle
    radius={26}
    snapPoints={[176, palette.windowHeight * 0.8]}
  >
    <WalletScreen barVisible navigation={navigation} />
  </Sheet>
);
