/*
 * Explains the referral bonus in a section that folds in and out. The header row toggles `isOpen`,
 * which turns the arrow and decides whether the cards made from `steps` are rendered at all.
 * Closing removes the cards at once, and opening mounts them anew, so the fade runs again each
 * time.
 */
import { Image } from 'expo-image';
import { useState } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import Animated, { FadeIn } from 'react-native-reanimated';

import { Icon } from '../../../ui/Icon';
import { TextView } from '../../../ui/TextView';
import { card } from '../../../ui/theme/card';
import { arrowIcons } from '../../../ui/theme/icons';

/**
 * Shown in this order. The text is also the React key of its card, so no two steps may have the
 * same one. The amounts are plain text and don't follow any setting.
 */
const steps = [
  {
    picture: require('../../../imagesv2/support/invite_a_friend.svg'),
    text: 'Invite your friend and he gets Rs.25 instantly.',
  },
  {
    picture: require('../../../imagesv2/support/invite_deposit.svg'),
    text: 'You will get Rs.25 instantly when he deposits for the first time.',
  },
  {
    picture: require('../../../imagesv2/support/invite_cashback.svg'),
    text: 'Get remaining Rs.75  as 20% cashback for his every deposit',
  },
  {
    picture: require('../../../imagesv2/support/invite_track.svg'),
    text: 'Track your referrals and earn total Rs.2000 referral bonus.',
  },
];

export function HowItWorks() {
  // Starts open, so that the steps can be read without a tap.
  const [isOpen, setOpen] = useState(true);
  return (
    <>
      <Pressable
        accessibilityRole="button"
        aria-expanded={isOpen}
        onPress={() => setOpen((current) => !current)}
        style={styles.row}
      >
        <TextView smallBold>How it Works</TextView>
        <View style={isOpen ? styles.up : styles.down}>
          <Icon name={arrowIcons.arrowRight} width={16} height={16} />
        </View>
      </Pressable>
      {isOpen && (
        <Animated.View entering={FadeIn.duration(200)} style={styles.steps}>
          {steps.map(({ picture, text }) => (
            <View key={text} style={styles.step}>
              <Image source={picture} style={styles.picture} />
              <TextView extraSmall align="center" opacity={0.8}>
                {text}
              </TextView>
            </View>
          ))}
        </Animated.View>
      )}
    </>
  );
}

/**
 * The right arrow is turned to point up or down, which saves two more icons. A basis of 40% puts
 * two cards in a row, since three would need 120%; `flexGrow` then widens both to fill it.
 */
const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 8,
    minHeight: 44,
  },
  up: { transform: [{ rotate: '-90deg' }] },
  down: { transform: [{ rotate: '90deg' }] },
  steps: { flexDirection: 'row', flexWrap: 'wrap', gap: 8 },
  step: {
    ...card,
    flexBasis: '40%',
    flexGrow: 1,
    minHeight: 112,
    alignItems: 'center',
    gap: 8,
    padding: 12,
  },
  picture: { width: 44, height: 44 },
});
