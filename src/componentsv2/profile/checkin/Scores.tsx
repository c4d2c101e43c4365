import { Image } from 'expo-image';
import { StyleSheet, View } from 'react-native';
import Animated, { BounceIn } from 'react-native-reanimated';

import type { DailyCheckinGameData } from '../../../core/records/social';
import { TextView } from '../../../ui/TextView';
import { tabular } from '../../../ui/theme/fonts';
import { palette } from '../../../ui/theme/palette';
import { RewardIcon } from './RewardIcon';

export function Scores({ game }: { game: DailyCheckinGameData }) {
  const totals = [
    { type: 'xp', colour: '#7A12A8', figure: game.total_xp_earned || 0, label: 'XP Earned' },
    {
      type: 'cash',
      colour: '#0C6B3A',
      figure: `₹${game.total_cash_earned || 0}`,
      label: 'Bonus Earned',
    },
    {
      type: 'perq',
      colour: '#8A4B08',
      figure: game.total_perq_earned || 0,
      label: 'Glimmo Earned',
    },
  ];
  return (
    <>
      <View style={styles.row}>
        <Image
          source={require('../../../imagesv2/profile/check-in-player.svg')}
          contentFit="contain"
          style={styles.player}
        />
        <View style={styles.board}>
          <Score label="Best" score={game.highestScore} isBest />
          <View style={styles.rule} />
          <Score label="Latest" score={game.latestScore} />
        </View>
      </View>
      <View style={styles.row}>
        {totals.map(({ type, colour, figure, label }, index) => (
          <Animated.View
            key={type}
            entering={BounceIn.duration(index === 1 ? 2000 : 3000)}
            style={[styles.tile, { backgroundColor: colour }]}
          >
            <RewardIcon type={type} size={28} />
            <TextView h2 numberOfLines={1} adjustsFontSizeToFit style={tabular}>
              {figure}
            </TextView>
            <TextView extraSmall numberOfLines={1} adjustsFontSizeToFit>
              {label}
            </TextView>
          </Animated.View>
        ))}
      </View>
    </>
  );
}

interface ScoreProps {
  label: string;
  score?: number;
  isBest?: boolean;
}

const Score = ({ label, score, isBest }: ScoreProps) => (
  <View accessible style={styles.score}>
    <TextView extraSmallLight>{label}</TextView>
    <TextView
      smallBold
      fontSize={32}
      numberOfLines={1}
      adjustsFontSizeToFit
      style={[tabular, isBest && styles.best]}
    >
      {score || 0}
    </TextView>
  </View>
);

const styles = StyleSheet.create({
  row: { alignSelf: 'stretch', flexDirection: 'row', alignItems: 'center', gap: 8 },
  player: { width: 118, height: 124 },
  board: {
    flex: 1,
    height: 96,
    flexDirection: 'row',
    alignItems: 'center',
    borderWidth: 3,
    borderColor: '#5B7FE8',
    borderRadius: 12,
    backgroundColor: '#0A1020',
  },
  rule: { width: 2, height: 56, backgroundColor: palette.emptyState },
  score: { flex: 1, alignItems: 'center', paddingHorizontal: 4 },
  best: { color: palette.yellow },
  tile: {
    flex: 1,
    height: 92,
    alignItems: 'center',
    justifyContent: 'center',
    gap: 2,
    paddingHorizontal: 4,
    borderRadius: 12,
  },
});
