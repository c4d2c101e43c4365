/*
 * Shows the sharing page in a bottom sheet, with thanks in the header and a banner as its
 * introduction. The sheet keeps its own open state. Closing takes two steps: the sheet is told to
 * close, and the parent hears of it only after a delay.
 */
import { Image } from 'expo-image';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { Sheet } from '../../ui/overlays/Sheet';
import { TextView } from '../../ui/TextView';
import { palette } from '../../ui/theme/palette';
import { ShareEarnPage, type ShareEarnPageProps } from './share/ShareEarnPage';

interface ShareEarnSheetProps extends Pick<ShareEarnPageProps, 'navigation' | 'actions'> {
  /** Called after the closing animation. */
  onClose: () => void;
}

/** Opens over another screen after the user has rated the app. */
export function ShareEarnSheet({ navigation, actions, onClose }: ShareEarnSheetProps) {
  // Starts open, so rendering the component is what shows the sheet.
  const [isOpen, setOpen] = useState(true);
  // Calling `onClose` at once would let the parent remove the sheet in the middle of its
  // animation.
  const close = () => {
    setOpen(false);
    setTimeout(onClose, CLOSE_ANIMATION_MS);
  };
  // The sheet has two heights, 320 points and 80% of the screen, which is 640 on a screen of 800
  // points.
  return (
    <Sheet
      isOpen={isOpen}
      onClose={close}
      noHandle
      snapPoints={[320, 0.8 * palette.screenHeight]}
      header={<Thanks />}
    >
      <ShareEarnPage {...{ navigation, actions }} introduction={<Earn />} />
    </Sheet>
  );
}

/**
 * Can stand below its use, because it is read when the sheet is closed and not while the module
 * loads. A shorter time could cut off the animation.
 */
const CLOSE_ANIMATION_MS = 300;

const Thanks = () => (
  <View style={styles.thanks}>
    <Image source={require('../../imagesv2/rewards/thank-you.svg')} style={styles.picture} />
    <TextView h2>Thanks for your feedback!😊</TextView>
  </View>
);

/**
 * On screen the word "bonus" is struck out and replaced by "cash". A screen reader could read
 * both, so the label gives the sentence without the struck word and the emoji.
 */
const Earn = () => (
  <View style={styles.banner}>
    <TextView
      accessibilityLabel="Earn extra cash by sharing your unique referral link with friends and family"
      style={styles.words}
    >
      {'Earn extra '}
      <TextView strikethrough opacity={0.6}>
        bonus
      </TextView>
      <TextView smallBold> cash </TextView>
      by sharing your unique referral link with friends and family👇
    </TextView>
    <TextView fontSize={28}>🤑</TextView>
  </View>
);

/**
 * `flex: 1` lets the sentence wrap beside the large emoji instead of pushing it out of the banner.
 */
const styles = StyleSheet.create({
  thanks: { alignItems: 'center', gap: 8, paddingTop: 16, paddingBottom: 12 },
  picture: { width: 72, height: 72 },
  banner: {
    margin: 16,
    marginTop: 0,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    padding: 12,
    borderRadius: 12,
    backgroundColor: palette.lightforeground,
  },
  words: { flex: 1 },
});
