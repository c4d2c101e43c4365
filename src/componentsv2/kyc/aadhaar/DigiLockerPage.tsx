import { StyleSheet, View } from 'react-native';

import { useInsets } from '../../../ui/hooks/useInsets';
import { Icon } from '../../../ui/Icon';
import { IconButton } from '../../../ui/IconButton';
import { AboveKeyboard } from '../../../ui/layout/AboveKeyboard';
import { WebPage } from '../../../ui/layout/WebPage';
import { ScreenModal } from '../../../ui/overlays/ScreenModal';
import { TextView } from '../../../ui/TextView';
import { miscIcons } from '../../../ui/theme/icons';
import { palette } from '../../../ui/theme/palette';

interface DigiLockerPageProps {
  uri: string;
  onNavigate: (address: string) => void;
  onBack: () => void;
  onClose: () => void;
}

export function DigiLockerPage({ uri, onNavigate, onBack, onClose }: DigiLockerPageProps) {
  const { top, bottom } = useInsets();
  return (
    <ScreenModal onBack={onBack}>
      <View style={[styles.window, { paddingTop: top, paddingBottom: bottom }]}>
        <View style={[styles.head, styles.white]}>
          <IconButton accessibilityLabel="Close" width={46} height={46} onPress={onClose}>
            <Icon name={miscIcons.close} width={24} height={24} fillColor="#6B7280" />
          </IconButton>
          <TextView h3 accessibilityRole="header" style={styles.dark}>
            DigiLocker
          </TextView>
        </View>
        <AboveKeyboard>
          <WebPage source={{ uri }} onNavigate={onNavigate} style={styles.white} />
        </AboveKeyboard>
      </View>
    </ScreenModal>
  );
}

const styles = StyleSheet.create({
  // Dark, since the phone's navigation buttons are white.
  window: { flex: 1, backgroundColor: palette.background },
  white: { backgroundColor: '#fff' },
  head: { height: 46, flexDirection: 'row', alignItems: 'center' },
  dark: { color: palette.ink },
});
