import { Image } from 'expo-image';
import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { actions } from '../../../api';
import { readAadhaar } from '../../../api/aadhaar';
import { asString } from '../../../core/validation/textChecks';
import { screenLoaderAnimation } from '../../../ui/animations/loaderAnimations';
import { LottieLoader } from '../../../ui/animations/LottieLoader';
import { tickAnimation } from '../../../ui/animations/successAnimations';
import { Button } from '../../../ui/Button';
import { useSubmit } from '../../../ui/hooks/usePending';
import { useWhenFocused } from '../../../ui/hooks/useWhenFocused';
import { Icon } from '../../../ui/Icon';
import { LiveRegion } from '../../../ui/LiveRegion';
import { TextView } from '../../../ui/TextView';
import { miscIcons } from '../../../ui/theme/icons';
import { palette } from '../../../ui/theme/palette';
import { BluePanel } from './BluePanel';

const waitingTexts = [
  'verifying your details...',
  'just a sec! checking details...',
  "hang tight! we're making sure everything is in order, just like daal-chawal",
  'almost there!',
];

const failures = {
  unclear: {
    title: 'Image/Text is not clear',
    text: 'Please ensure the text on your Aadhaar card image is clear and the entire card is visible',
    button: 'Retake Image',
  },
  down: {
    title: 'Oh no! Server Down',
    text: 'The server is taking a break to practice its googly. Please try again later.',
    button: 'Go Back',
  },
};

/** By status, the message that the server sends if it cannot read the photo. */
const unclearMessages: Record<number, string> = {
  400: 'aadhaar image is required',
  500: 'Unable to process your request, please try again later',
};

interface SubmitAadharVerificationProps {
  /** A data URI. */
  image: string;
  onRetake: () => void;
  onGoBack: () => void;
  onVerified: () => void;
}

export function SubmitAadharVerification(props: SubmitAadharVerificationProps) {
  const { image, onRetake, onGoBack, onVerified } = props;
  const [outcome, setOutcome] = useState<'verified' | keyof typeof failures>();
  const [textIndex, setTextIndex] = useState(0);
  const whenFocused = useWhenFocused();

  useEffect(() => {
    const timer = setInterval(
      () => setTextIndex((current) => (current + 1) % waitingTexts.length),
      6000,
    );
    return () => clearInterval(timer);
  }, []);

  const [isVerifying, verify] = useSubmit(async () => {
    setTextIndex(0);
    const { ok, status, data } = await readAadhaar(image.slice(image.indexOf(',') + 1));
    if (ok) {
      const { aadhar_number } = data;
      setOutcome('verified');
      actions.updateUserDataAction({ aadhar_status: 'Verified', aadhar_number });
      setTimeout(() => whenFocused(onVerified), 3000);
      return;
    }
    const message = asString(data?.message);
    if (message && status && message === unclearMessages[status]) return setOutcome('unclear');
    if (status === 500) return setOutcome('down');
    if (status === 400) whenFocused(onGoBack);
    actions.showErrorMessage(
      status === 400
        ? {
            title: 'Aadhar Validation Failed',
            description: message || 'Your Aadhaar is not valid. Please try again.',
          }
        : {
            title: 'Aadhaar not verified',
            description: 'Check your connection and try again.',
          },
    );
  });

  const failure = outcome && outcome !== 'verified' && failures[outcome];
  return (
    <View style={styles.page}>
      <View style={styles.room}>
        <Image
          accessibilityLabel="Your photo"
          source={{ uri: image }}
          cachePolicy="none"
          contentFit="contain"
          style={styles.photo}
        />
      </View>
      <View>
        {/* Stays rendered behind the outcome, so that the height does not change. */}
        <View aria-hidden={isVerifying || !!outcome}>
          <BluePanel
            title="Submit for verification!"
            choices={[
              { label: 'Retake', onPress: onRetake },
              { label: 'Verify (~1 min)', onPress: verify },
            ]}
          >
            <TextView small align="center" lineHeight={20}>
              {failures.unclear.text}
            </TextView>
          </BluePanel>
        </View>
        {(isVerifying || outcome) && (
          <LiveRegion
            style={[
              styles.cover,
              outcome === 'verified' && styles.verified,
              !!failure && styles.failed,
            ]}
          >
            {isVerifying && (
              <>
                <View style={styles.animation}>
                  <LottieLoader source={screenLoaderAnimation} loop />
                </View>
                <TextView small align="center" lineHeight={20}>
                  {waitingTexts[textIndex]}
                </TextView>
              </>
            )}
            {outcome === 'verified' && (
              <>
                <View style={styles.animation}>
                  <LottieLoader source={tickAnimation} />
                </View>
                <TextView h3 align="center">
                  Wohoo! Aadhaar details verified Successfully.
                </TextView>
              </>
            )}
            {failure && (
              <>
                <Icon name={miscIcons.exclamation} width={32} height={32} fillColor="#C62828" />
                <TextView h3 align="center" style={styles.red}>
                  {failure.title}
                </TextView>
                <TextView small align="center" lineHeight={18} style={styles.dark}>
                  {failure.text}
                </TextView>
                <Button
                  primary
                  sm
                  width={200}
                  label={failure.button}
                  textTransform="uppercase"
                  onPress={outcome === 'unclear' ? onRetake : onGoBack}
                />
              </>
            )}
          </LiveRegion>
        )}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, padding: 12 },
  room: { flex: 1, justifyContent: 'center' },
  photo: {
    alignSelf: 'center',
    width: '96%',
    height: 210,
    borderWidth: 2,
    borderColor: palette.secondary,
    borderRadius: 12,
    backgroundColor: palette.modalBackground,
  },
  cover: {
    position: 'absolute',
    inset: 0,
    alignItems: 'center',
    justifyContent: 'center',
    gap: 8,
    padding: 12,
    borderRadius: 20,
    backgroundColor: palette.primary,
  },
  verified: { backgroundColor: '#02951A' },
  failed: { backgroundColor: '#fff' },
  animation: { width: 90, height: 90 },
  red: { color: '#C62828' },
  dark: { color: palette.ink },
});
