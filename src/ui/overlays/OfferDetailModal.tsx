import { Image } from 'expo-image';
import { useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import Animated, { useReducedMotion } from 'react-native-reanimated';

import type { OfferDetail } from '../../core/records/user';
import { Button } from '../Button';
import { useInsets } from '../hooks/useInsets';
import { TextView } from '../TextView';
import { palette } from '../theme/palette';
import { ScreenModal } from './ScreenModal';

interface OfferDetailModalProps {
  bannerData?: OfferDetail;
  /** Called when the card starts to close. The animation takes 300 ms. */
  hideModal: () => void;
  /** Called before the card closes. */
  navigateAction?: () => void;
  fromLeagues?: boolean;
}

const offscreen = { transform: [{ translateY: palette.screenHeight }] };

const animations = {
  opening: {
    veil: { animationName: { from: { opacity: 0 } }, animationDuration: 600 },
    card: {
      animationName: { from: offscreen },
      animationDuration: 600,
      animationTimingFunction: 'ease-out',
    },
  },
  closing: {
    veil: {
      animationName: { to: { opacity: 0 } },
      animationDuration: 300,
      animationFillMode: 'forwards',
    },
    card: {
      animationName: { to: offscreen },
      animationDuration: 300,
      animationTimingFunction: 'ease-in',
      animationFillMode: 'forwards',
    },
  },
} as const;

export function OfferDetailModal(props: OfferDetailModalProps) {
  const { bannerData = {}, hideModal, navigateAction, fromLeagues } = props;
  const [isClosing, setClosing] = useState(false);
  const isReducedMotion = useReducedMotion();
  const { bottom } = useInsets();
  const animation = isReducedMotion ? undefined : animations[isClosing ? 'closing' : 'opening'];

  const close = () => {
    if (isClosing) return;
    setClosing(true);
    hideModal();
  };
  const confirm = () => {
    if (!isClosing) navigateAction?.();
    close();
  };

  return (
    <ScreenModal onBack={close}>
      <Animated.View style={[styles.veil, animation?.veil]} />
      <ScrollView
        bounces={false}
        contentContainerStyle={[styles.bottom, { paddingBottom: 20 + bottom }]}
      >
        <Animated.View aria-modal style={[styles.card, animation?.card]}>
          <Image source={bannerData.image} contentFit="cover" style={styles.picture} />
          {!!bannerData.instruction_title && (
            <TextView h2 align="center" accessibilityRole="header">
              {bannerData.instruction_title}
            </TextView>
          )}
          {bannerData.instructions?.slice(0, 3).map((text) => (
            <TextView key={text} light align="center">
              {text}
            </TextView>
          ))}
          <View style={styles.buttons}>
            {!fromLeagues && (
              <Button
                quaternary
                width="36%"
                style={styles.button}
                label="Close"
                textTransform="uppercase"
                onPress={close}
              />
            )}
            <View style={styles.main}>
              <Button primary style={styles.button} onPress={fromLeagues ? close : confirm}>
                <TextView btnLight truncate textTransform="uppercase">
                  {bannerData.buttonText}
                </TextView>
              </Button>
            </View>
          </View>
        </Animated.View>
      </ScrollView>
    </ScreenModal>
  );
}

const styles = StyleSheet.create({
  veil: { ...StyleSheet.absoluteFill, backgroundColor: 'rgba(0,0,0,0.6)' },
  bottom: {
    flexGrow: 1,
    alignItems: 'center',
    justifyContent: 'flex-end',
    paddingTop: 72,
  },
  card: {
    width: '90%',
    gap: 8,
    padding: 16,
    alignItems: 'center',
    borderWidth: 1,
    borderRadius: 20,
    borderColor: palette.hairline,
    backgroundColor: palette.card,
  },
  picture: { width: 140, height: 112, marginTop: -72, marginBottom: 8, borderRadius: 12 },
  buttons: { width: '100%', flexDirection: 'row', gap: 12, marginTop: 16 },
  main: { flex: 1 },
  button: { paddingHorizontal: 8 },
});
