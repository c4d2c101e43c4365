/*
 * Shows a closed gift that rocks until the user opens it, then reveals the offer and turns the
 * main button into a share button. `isOpened` starts the animation, in which `lid` runs first and
 * `reveal` second; `isSettled` marks its end and brings in the badge and the line on validity.
 * Neither flag goes back, so the gift opens once per mount. React Native's `Animated` moves the
 * lid, the rays and the card, whereas `Rocking` is the `Animated` of Reanimated under another
 * name, as both are used here.
 */
import { Image } from 'expo-image';
import { useEffect, useState } from 'react';
import { Animated, Easing, Platform, Pressable, StyleSheet, View } from 'react-native';
import Rocking from 'react-native-reanimated';
import { useSelector } from 'react-redux';

import { isPlaystoreBuild } from '../../../core/config';
import type { RootState } from '../../../core/store';
import { webSite } from '../../../core/webSite';
import { giftBase, giftBox, giftLid, openGift } from '../../../imagesv2/feedback/offerPictures';
import { share } from '../../../platform/share';
import { InviteLink } from '../../../ui/account/InviteLink';
import { prefersReducedMotion } from '../../../ui/animations/prefersReducedMotion';
import { Button } from '../../../ui/Button';
import { useLoopingAnimation } from '../../../ui/hooks/useLoopingAnimation';
import { SvgDrawing } from '../../../ui/SvgDrawing';
import { TextView } from '../../../ui/TextView';
import { palette } from '../../../ui/theme/palette';

/**
 * Play Store builds get their text from `InviteLink`; others put the code into a path of the web
 * site, so a code of ABC ends in /s3/ABC. Rejects if making the link or sharing fails, which the
 * caller has to catch.
 */
async function shareLink(code: string): Promise<void> {
  const message = isPlaystoreBuild ? await InviteLink(code) : `${webSite}/s3/${code}`;
  await share.open({ message });
}

/**
 * Prepares the way to 1 without starting it, so that the result can be put into a sequence. With
 * reduced motion the duration is 0: the value jumps to its end, and the sequence still completes.
 * The native driver can animate opacity and transforms, but not layout such as height, so values
 * used here must stay with the former.
 */
const animateIn = (value: Animated.Value, duration: number) =>
  Animated.timing(value, {
    toValue: 1,
    duration: prefersReducedMotion() ? 0 : duration,
    easing: Easing.out(Easing.cubic),
    useNativeDriver: Platform.OS !== 'web',
  });

/**
 * One swing from -3 to 3 degrees takes 500 ms, and `alternate` plays every second one backwards,
 * so the box doesn't jump back to the start.
 */
const rocking = {
  animationName: {
    from: { transform: [{ rotate: '-3deg' }] },
    to: { transform: [{ rotate: '3deg' }] },
  },
  animationDuration: 500,
  animationDirection: 'alternate',
  animationTimingFunction: 'ease-in-out',
} as const;

/** A gift box that opens to a higher referral bonus, which is valid for 24 hours. */
export function ReferralOfferPanel() {
  // Both kinds of referral link are built from the team name, which serves as the code.
  const code = useSelector((state: RootState) => state.userReducer.userData.team_name) ?? '';
  const [isOpened, setIsOpened] = useState(false);
  const [isSettled, setIsSettled] = useState(false);
  // The initialiser function creates the value only once, on the first render. Its identity then
  // stays the same, so listing it as a dependency doesn't restart the animation.
  const [lid] = useState(() => new Animated.Value(0));
  const [reveal] = useState(() => new Animated.Value(0));
  const loop = useLoopingAnimation();

  useEffect(() => {
    if (!isOpened) return;
    // The lid is off after 600 ms, and only then do the rays and the card appear, for another 1000
    // ms. The whole takes 1.6 seconds.
    const animation = Animated.sequence([animateIn(lid, 600), animateIn(reveal, 1000)]);
    // `finished` is false if the animation was stopped, as the cleanup does on unmount, and the
    // state is then left alone.
    animation.start(({ finished }) => finished && setIsSettled(true));
    return () => animation.stop();
  }, [isOpened, lid, reveal]);

  // Maps the progress from 0 to 1 onto a range. For the card, `interpolate(240, 0)` gives 120 when
  // `reveal` is 0.5, so it is then halfway up and at half its size. The lid passes its own value,
  // as it moves before `reveal` does.
  const interpolate = (from: number, to: number, value = reveal) =>
    value.interpolate({ inputRange: [0, 1], outputRange: [from, to] });
  const open = () => setIsOpened(true);
  // The first press opens the gift, like a tap on the box itself, and later ones share the link. A
  // failed or cancelled share is ignored.
  const press = () => {
    if (isOpened) void shareLink(code).catch(() => {});
    else open();
  };

  return (
    <View style={styles.panel}>
      <TextView h2 align="center" accessibilityRole="header" style={styles.title}>
        🎉 You unlocked a referral offer 🎁
      </TextView>
      <TextView light align="center" mt={4}>
        Thanks for your positive feedback
      </TextView>

      <View style={styles.stage}>
        <Animated.View
          style={[
            styles.rays,
            { opacity: reveal },
            { transform: [{ translateY: interpolate(20, 0) }, { scale: interpolate(0.5, 1) }] },
          ]}
        >
          <Image
            source={require('../../../imagesv2/feedback/offer_rays.svg')}
            style={StyleSheet.absoluteFill}
          />
        </Animated.View>
        <Pressable accessibilityLabel="Gift" disabled={isOpened} onPress={open} style={styles.gift}>
          <SvgDrawing svg={giftBase} width={200} height={136} />
          <Rocking.View style={[StyleSheet.absoluteFill, !isOpened && loop(rocking)]}>
            <SvgDrawing svg={isOpened ? openGift : giftBox} width={200} height={136} />
            <Animated.View
              style={[
                StyleSheet.absoluteFill,
                {
                  opacity: interpolate(1, 0, lid),
                  transform: [{ translateY: interpolate(0, -120, lid) }],
                },
              ]}
            >
              <SvgDrawing svg={giftLid} width={200} height={136} />
            </Animated.View>
          </Rocking.View>
        </Pressable>
        <Animated.View
          aria-hidden={!isSettled}
          style={[
            styles.card,
            { opacity: reveal },
            { transform: [{ translateY: interpolate(240, 0) }, { scale: interpolate(0, 1) }] },
          ]}
        >
          <TextView smallBold style={styles.ink}>
            Now get
          </TextView>
          <View style={styles.amounts}>
            <TextView h1 fontSize={58} lineHeight={68} style={styles.green}>
              ₹10
            </TextView>
            <TextView h1 strikethrough fontSize={32} lineHeight={40} style={styles.grey}>
              ₹5
            </TextView>
          </View>
          <TextView smallBold style={styles.ink}>
            cash for each referral
          </TextView>
          <TextView extraSmall mt={8} style={styles.grey}>
            <TextView extraSmall style={[styles.grey, styles.italic]}>
              (not bonus)
            </TextView>
            {' 🤑'}
          </TextView>
        </Animated.View>
        {isSettled && (
          <View style={styles.badge}>
            <TextView extraSmall style={styles.ink}>
              Earn upto
            </TextView>
            <TextView h1 fontSize={20} lineHeight={22} style={styles.ink}>
              ₹2,000
            </TextView>
          </View>
        )}
      </View>

      <TextView small align="center" style={[styles.validity, !isSettled && styles.unseen]}>
        ⌛Offer valid for next 24 hours. Share now!
      </TextView>
      <Button
        primary
        enablethrottle
        label={isOpened ? 'SHARE REFERRAL LINK' : 'OPEN IT'}
        onPress={press}
      />
    </View>
  );
}

/**
 * The parts of the gift overlap, so they are positioned absolutely, and `stage` needs a fixed
 * height to reserve their space. The badge is placed from the centre: it starts 56 to the right,
 * while the card, 195 wide, reaches to 97.5, so it covers the card's edge. `unseen` hides the line
 * on validity by opacity instead of removing it, so the button below doesn't move when it appears.
 */
const styles = StyleSheet.create({
  panel: { paddingTop: 20, paddingHorizontal: 16, paddingBottom: 16 },
  title: { color: palette.yellow },
  stage: { height: 400, alignItems: 'center' },
  rays: { position: 'absolute', top: 0, width: 390, height: 360 },
  gift: { position: 'absolute', bottom: 12 },
  card: {
    position: 'absolute',
    top: 72,
    width: 195,
    height: 180,
    alignItems: 'center',
    paddingTop: 16,
    borderRadius: 16,
    backgroundColor: '#FFFFFF',
  },
  amounts: { flexDirection: 'row', alignItems: 'baseline', gap: 8, height: 68 },
  ink: { color: palette.ink },
  green: { color: '#0A7A2A' },
  grey: { color: '#646D84' },
  italic: { fontStyle: 'italic' },
  badge: {
    position: 'absolute',
    top: 36,
    left: '50%',
    marginLeft: 56,
    width: 96,
    height: 60,
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 3,
    borderRadius: 12,
    borderColor: palette.background,
    backgroundColor: palette.yellow,
    transform: [{ rotate: '-18deg' }],
  },
  validity: { marginBottom: 12 },
  unseen: { opacity: 0 },
});
