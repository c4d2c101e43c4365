import { Image } from 'expo-image';
import { StyleSheet, View } from 'react-native';

import { callAllEvents } from '../../../core/analytics';
import type { Id } from '../../../core/records/id';
import type { DailyCheckinGameData } from '../../../core/records/social';
import { claimResponder } from '../../../ui/layout/responders';
import { Scroll } from '../../../ui/layout/Scroll';
import { Sheet } from '../../../ui/overlays/Sheet';
import { TextView } from '../../../ui/TextView';
import { tabular } from '../../../ui/theme/fonts';
import { palette } from '../../../ui/theme/palette';
import { PlayButton } from './PlayButton';
import { RewardIcon } from './RewardIcon';
import { formatBandReward } from './rewards';

interface CheckinRewardsSheetProps {
  isOpen: boolean;
  onClose: () => void;
  gameData: DailyCheckinGameData;
  /** True if today's game has been played. */
  repeat: boolean;
  userId?: Id;
  onPlay: () => void;
}

const lives = [
  { count: 1, days: '1-10 Days' },
  { count: 2, days: '11-20 Days' },
  { count: 3, days: '21-30 Days' },
];

export function CheckinRewardsSheet(props: CheckinRewardsSheetProps) {
  const { isOpen, onClose, gameData, repeat, userId, onPlay } = props;
  const play = () => {
    callAllEvents(repeat ? 'swipeto_playagain_daily_checkin' : 'playnow_daily_checkin', userId);
    onPlay();
  };
  return (
    <Sheet
      noHandle
      bgColor={palette.card}
      radius={20}
      snapPoints={[palette.windowHeight - 200]}
      isOpen={isOpen}
      onClose={onClose}
    >
      <View {...claimResponder} style={styles.title} accessible accessibilityLabel="Head Ball">
        <TextView smallBold fontSize={32}>
          HEAD
        </TextView>
        <Image source={require('../../../imagesv2/profile/ball.svg')} style={styles.ball} />
        <TextView smallBold fontSize={32}>
          BALL
        </TextView>
      </View>
      <Scroll contentContainerStyle={styles.page}>
        <View style={styles.table}>
          <View style={[styles.row, styles.head]}>
            <TextView smallBold style={styles.points}>
              Points
            </TextView>
            <TextView smallBold style={styles.reward}>
              Rewards
            </TextView>
          </View>
          {gameData.pointsAndRewards?.map((band, index) => (
            <View key={index} style={[styles.row, index % 2 === 1 && styles.shaded]}>
              <TextView smallBold style={[styles.points, tabular]}>
                {`${band.score?.from ?? 0} - ${band.score?.to ?? 0}`}
              </TextView>
              <View style={styles.reward}>
                <RewardIcon type={band.reward_type} size={24} />
                <TextView style={tabular}>{formatBandReward(band)}</TextView>
              </View>
            </View>
          ))}
        </View>
        <View style={styles.lives}>
          {lives.map(({ count, days }, groupIndex) => (
            <View key={days} style={[styles.group, groupIndex > 0 && styles.apart]}>
              <View style={styles.hearts}>
                {Array.from({ length: count }, (_, index) => (
                  <Image
                    key={index}
                    source={require('../../../imagesv2/profile/life.svg')}
                    style={styles.heart}
                  />
                ))}
              </View>
              <TextView extraSmallLight>{count > 1 ? '(Lives)' : '(Life)'}</TextView>
              <TextView extraSmallBold>{days}</TextView>
            </View>
          ))}
        </View>
      </Scroll>
      <View style={styles.foot}>
        <PlayButton onPress={play} />
      </View>
    </Sheet>
  );
}

const styles = StyleSheet.create({
  title: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 8,
    paddingTop: 16,
    paddingBottom: 12,
  },
  ball: { width: 34, height: 34 },
  page: { gap: 12, paddingHorizontal: 16, paddingBottom: 8 },
  table: {
    overflow: 'hidden',
    borderWidth: 1,
    borderColor: palette.hairline,
    borderRadius: 12,
  },
  row: {
    minHeight: 38,
    flexDirection: 'row',
    alignItems: 'center',
    backgroundColor: palette.darkforeground,
  },
  head: { minHeight: 36, backgroundColor: palette.emptyState },
  shaded: { backgroundColor: palette.lightforeground },
  points: { flex: 1, textAlign: 'center' },
  reward: { flex: 1, flexDirection: 'row', alignItems: 'center', gap: 8, paddingLeft: 24 },
  lives: {
    flexDirection: 'row',
    paddingVertical: 12,
    borderRadius: 12,
    backgroundColor: palette.lightforeground,
  },
  group: { flex: 1, alignItems: 'center', gap: 4 },
  apart: { borderLeftWidth: 1, borderLeftColor: palette.divider },
  hearts: { flexDirection: 'row', gap: 2 },
  heart: { width: 20, height: 20 },
  foot: { padding: 16 },
});
