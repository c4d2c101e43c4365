import { useState } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import Animated, { FadeInDown } from 'react-native-reanimated';

import { claimingReward } from '../../../api/payments/moneyOperations';
import { isBright } from '../../../core/isBright';
import type { SeasonMission } from '../../../core/records/user';
import { MissionPicture } from '../../../ui/game/MissionPicture';
import { useCountUp } from '../../../ui/hooks/useCountUp';
import { useIsInProgress } from '../../../ui/hooks/useIsInProgress';
import { Icon } from '../../../ui/Icon';
import { TextView } from '../../../ui/TextView';
import { tabular } from '../../../ui/theme/fonts';
import { miscIcons } from '../../../ui/theme/icons';
import { palette } from '../../../ui/theme/palette';
import { getMissionColor, rewardsAmount } from './missions';

interface MissionCardProps {
  mission: SeasonMission;
  index: number;
  onClaim: () => unknown;
}

export function MissionCard({ mission, index, onClaim }: MissionCardProps) {
  const { mission_details: details = {}, user_progress, is_completed, is_rewarded } = mission;
  const [isOpen, setOpen] = useState(false);
  const progress = useCountUp(user_progress || 0, 400, 1000);
  const isClaiming = useIsInProgress(claimingReward(mission.id));
  const background = getMissionColor(mission, index);
  const textStyle = isBright(background) && styles.dark;

  const reward = rewardsAmount(mission);
  const isClaimed = is_completed && is_rewarded;
  const caption = isClaimed ? 'claimed' : is_completed ? 'Claim' : 'Rewards';
  const extras = !is_completed && details.extras ? ` + ${details.extras}` : '';
  return (
    <Animated.View
      entering={FadeInDown.delay(index === 0 ? 20 : 30 * index)}
      style={[styles.card, { backgroundColor: background }]}
    >
      <Pressable
        accessibilityRole="button"
        aria-expanded={isOpen}
        onPress={() => setOpen((current) => !current)}
        style={styles.body}
      >
        <View style={styles.picture}>
          <MissionPicture
            percentage={progress}
            card={details.wrapper_image && details.card_image}
            cover={details.wrapper_image}
            width={73}
            height={112}
            cardInset={{ left: 7, top: 10 }}
          />
        </View>
        <View style={styles.head}>
          <TextView h2 truncate style={textStyle}>
            {mission.mission_name}
          </TextView>
          <TextView style={[textStyle, tabular]}>
            {`${Math.min(Math.round(progress), 100)}% Complete`}
          </TextView>
        </View>
        <TextView lineHeight={20} style={textStyle}>
          {details.short_description}
        </TextView>
        {isOpen && (
          <TextView lineHeight={20} style={textStyle}>
            {details.full_description}
          </TextView>
        )}
      </Pressable>
      <Pressable
        accessibilityRole={is_completed && !is_rewarded ? 'button' : undefined}
        disabled={!is_completed || is_rewarded}
        accessibilityLabel={`${caption} ${reward}${extras}`}
        aria-busy={isClaiming}
        onPress={onClaim}
        style={({ pressed }) => [styles.foot, (pressed || isClaiming) && styles.pressed]}
      >
        <TextView smallBold truncate textTransform="uppercase">
          {`${caption} `}
          <TextView smallBold style={!isClaimed && styles.yellow}>
            {reward}
          </TextView>
          {extras}
        </TextView>
      </Pressable>
      {isClaimed && (
        <View style={styles.badge}>
          <Icon name={miscIcons.doubleTick} width={20} height={20} fillColor={background} />
        </View>
      )}
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  card: { width: '90%', alignSelf: 'center', marginTop: 44, borderRadius: 30 },
  body: { gap: 8, paddingHorizontal: 20, paddingBottom: 12 },
  picture: { position: 'absolute', left: 20, top: -34 },
  head: { minHeight: 80, gap: 4, justifyContent: 'center', paddingLeft: 88 },
  foot: {
    minHeight: 44,
    alignItems: 'center',
    justifyContent: 'center',
    paddingHorizontal: 16,
    borderBottomLeftRadius: 30,
    borderBottomRightRadius: 30,
    backgroundColor: 'rgba(0, 0, 0, 0.5)',
  },
  pressed: { backgroundColor: 'rgba(0, 0, 0, 0.7)' },
  dark: { color: palette.ink },
  yellow: { color: palette.yellow },
  badge: {
    position: 'absolute',
    top: -10,
    right: 0,
    width: 32,
    height: 32,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 16,
    backgroundColor: '#FFF',
  },
});
