import { Image } from 'expo-image';
import { LinearGradient } from 'expo-linear-gradient';
import { StyleSheet, View } from 'react-native';
import { useReducedMotion } from 'react-native-reanimated';

import { LottieLoader } from '../../../ui/animations/LottieLoader';
import { TextView } from '../../../ui/TextView';
import { palette } from '../../../ui/theme/palette';
import type { Outcome } from '../transactions/transactionTexts';
import { failedAnimation, pendingAnimation, successAnimation } from './statusAnimations';
import type { StatusTexts } from './statusTexts';

const colors: Record<Outcome, string> = {
  success: 'rgba(76,161,88,0.9)',
  failed: 'rgba(159,57,66,0.9)',
  pending: 'rgba(148,132,66,0.9)',
};

const animations = {
  success: successAnimation,
  failed: failedAnimation,
  pending: pendingAnimation,
};

const images: Record<Outcome, number> = {
  success: require('../../../imagesv2/wallet/successful.svg'),
  failed: require('../../../imagesv2/wallet/failed.svg'),
  pending: require('../../../imagesv2/wallet/pending.svg'),
};

function StatusMark({ outcome }: { outcome: Outcome }) {
  if (useReducedMotion()) return <Image source={images[outcome]} style={styles.mark} />;
  return (
    <View style={outcome === 'success' ? styles.sparks : styles.mark}>
      <LottieLoader source={animations[outcome]} />
    </View>
  );
}

/** The icon and the texts, each with its position below the status bar. */
export const getBannerParts = ({ outcome, tagline, title }: StatusTexts) => [
  { place: styles.markPlace, piece: <StatusMark outcome={outcome} /> },
  { place: styles.taglinePlace, piece: <TextView light>{tagline}</TextView> },
  {
    place: styles.titlePlace,
    piece: (
      <TextView
        h1
        // The longest title must fit on a small phone.
        fontSize={palette.windowWidth < 380 ? 21 : 24}
        lineHeight={28}
        numberOfLines={1}
        adjustsFontSizeToFit
      >
        {title}
      </TextView>
    ),
  },
];

/** `top` is the height of the status bar. */
export const StatusBanner = ({ texts, top }: { texts: StatusTexts; top: number }) => (
  <>
    <LinearGradient
      colors={[
        colors[texts.outcome],
        'rgba(14,21,39,0.6)',
        'rgba(14,21,39,0.5)',
        'rgba(14,21,39,0)',
      ]}
      locations={[0, 0.5, 0.8, 1]}
      style={[styles.ground, { height: top + 210 }]}
    />
    <View style={[styles.pieces, { top }]}>
      {getBannerParts(texts).map(({ place, piece }, index) => (
        <View key={index} style={place}>
          {piece}
        </View>
      ))}
    </View>
  </>
);

const styles = StyleSheet.create({
  ground: { position: 'absolute', top: 0, left: 0, right: 0 },
  pieces: { position: 'absolute', left: 0, right: 0, height: 140 },
  mark: { width: 62, height: 62 },
  sparks: { position: 'absolute', left: -11.5, top: -16.5, width: 85, height: 95 },
  markPlace: { position: 'absolute', left: 16, top: 52, width: 62, height: 62 },
  taglinePlace: { position: 'absolute', left: 94, top: 58 },
  // Only as wide as its text, since `PendingIntroOverlay` centres it.
  titlePlace: { position: 'absolute', left: 94, top: 78, maxWidth: palette.windowWidth - 102 },
});
