import { Image } from 'expo-image';
import { LinearGradient } from 'expo-linear-gradient';
import { ScrollView, StyleSheet, View } from 'react-native';
import Animated from 'react-native-reanimated';

import { Button } from '../../../ui/Button';
import { useCountdown } from '../../../ui/hooks/useCountdown';
import { useInsets } from '../../../ui/hooks/useInsets';
import { useSlideUp } from '../../../ui/hooks/useSlideUp';
import { ScreenModal } from '../../../ui/overlays/ScreenModal';
import { TextView } from '../../../ui/TextView';
import { palette } from '../../../ui/theme/palette';
import { NumberedPoint } from '../NumberedPoint';

const points = [
  'Make sure your mobile number is linked to your Aadhaar card for successful verification',
  "In case you don't have a DigiLocker account, don’t worry, you can create in DigiLocker platform",
  'DigiLocker will only use your information for authentication purposes',
];

interface ConsentCardProps {
  onClose: () => void;
  onAgree: () => void;
}

/** Explains DigiLocker before its page opens. The button is disabled for three seconds. */
export function ConsentCard({ onClose, onAgree }: ConsentCardProps) {
  const [secondsLeft] = useCountdown(3);
  const slide = useSlideUp(palette.screenHeight, 300);
  const { top, bottom } = useInsets();
  return (
    <ScreenModal onBack={onClose}>
      <View aria-modal style={[styles.veil, { paddingTop: 80 + top, paddingBottom: 12 + bottom }]}>
        <Animated.View style={[styles.card, slide]}>
          <LinearGradient colors={['#2a2bb8', palette.primary]} style={styles.head} />
          <Image
            source={require('../../../imagesv2/kyc/consent-phone.svg')}
            contentFit="contain"
            style={styles.picture}
          />
          <ScrollView style={styles.texts} contentContainerStyle={styles.points}>
            <TextView h3 accessibilityRole="header">
              Please Note:
            </TextView>
            {points.map((point, index) => (
              <NumberedPoint key={point} number={index + 1}>
                <TextView small lineHeight={20}>
                  {point}
                </TextView>
              </NumberedPoint>
            ))}
          </ScrollView>
          <View style={styles.foot}>
            <View style={[styles.ground, secondsLeft > 0 && styles.waiting]} />
            <Button disabled={secondsLeft > 0} style={styles.button} onPress={onAgree}>
              <TextView btnLight>
                {secondsLeft > 0 ? `...in ${secondsLeft} secs` : 'GOT IT!'}
              </TextView>
            </Button>
          </View>
        </Animated.View>
      </View>
    </ScreenModal>
  );
}

const styles = StyleSheet.create({
  veil: {
    flex: 1,
    justifyContent: 'flex-end',
    paddingHorizontal: 12,
    backgroundColor: 'rgba(0, 0, 0, 0.72)',
  },
  card: { flexShrink: 1, borderRadius: 20, backgroundColor: palette.card },
  head: { height: 110, borderTopLeftRadius: 20, borderTopRightRadius: 20 },
  picture: { position: 'absolute', top: -70, width: 180, height: 180, alignSelf: 'center' },
  texts: { flexGrow: 0 },
  points: { gap: 12, padding: 16 },
  foot: { height: 50, marginHorizontal: 16, marginBottom: 16 },
  // A separate view, so that only the background is dimmed during the countdown, not the text.
  ground: { ...StyleSheet.absoluteFill, borderRadius: 25, backgroundColor: palette.primary },
  waiting: { opacity: 0.4 },
  button: { height: 50 },
});
