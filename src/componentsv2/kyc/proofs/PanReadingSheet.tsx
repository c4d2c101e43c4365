import { Image } from 'expo-image';
import { StyleSheet, View } from 'react-native';

import { LightSweep } from '../../../ui/animations/LightSweep';
import { Button } from '../../../ui/Button';
import { LiveRegion } from '../../../ui/LiveRegion';
import { ScreenModal } from '../../../ui/overlays/ScreenModal';
import { TextView } from '../../../ui/TextView';

interface PanReadingSheetProps {
  state: 'reading' | 'unclear';
  /** Called by the back button. The user then types the details. */
  onStop: () => void;
  onRetake: () => void;
}

/** Covers the form while the server reads the photo. Offers another photo if it is unclear. */
export function PanReadingSheet({ state, onStop, onRetake }: PanReadingSheetProps) {
  return (
    <ScreenModal onBack={onStop}>
      <LiveRegion aria-modal style={styles.veil}>
        <View style={[styles.card, state === 'unclear' && styles.unclear]}>
          <Image
            source={require('../../../imagesv2/kyc/pan-front.svg')}
            contentFit="contain"
            style={styles.picture}
          />
          {state === 'reading' && <LightSweep distance={240} />}
        </View>
        {state === 'reading' ? (
          <TextView small align="center" lineHeight={22}>
            Please wait while we auto-read your KYC Document so you don&apos;t have to type
          </TextView>
        ) : (
          <>
            <TextView small align="center" lineHeight={22}>
              Photo is not clear enough. Please retake the Pan photo where the details are easily
              readable
            </TextView>
            <Button primary enablethrottle width={200} label="Retake photo" onPress={onRetake} />
          </>
        )}
      </LiveRegion>
    </ScreenModal>
  );
}

const styles = StyleSheet.create({
  veil: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    gap: 24,
    padding: 32,
    backgroundColor: 'rgba(0, 0, 0, 0.8)',
  },
  card: { width: 200, height: 130, overflow: 'hidden' },
  unclear: { opacity: 0.4 },
  picture: { width: '100%', height: '100%' },
});
