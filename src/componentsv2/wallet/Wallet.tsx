/*
 * Draws the wallet on a background that follows its scrolling: the hook's handler goes down to the
 * scroll view, and the resulting background goes to the container.
 */
import type { ProfileScreenProps } from '../../shell/wrappers';
import { useHeaderBackground } from '../../ui/hooks/useHeaderBackground';
import { Container } from '../../ui/layout/Container';
import { ScreenToast } from '../../ui/overlays/ScreenToast';
import { balanceColour } from './balance/balanceColour';
import { WalletScreen } from './WalletScreen';

export function Wallet({ navigation }: ProfileScreenProps) {
  const { background, onScroll } = useHeaderBackground(balanceColour, 195);
  // Without `onClose`, the balance scrolls along with the rest.
  return (
    <Container background={background}>
      <WalletScreen navigation={navigation} onScroll={onScroll} />
      <ScreenToast />
    </Container>
  );
}
