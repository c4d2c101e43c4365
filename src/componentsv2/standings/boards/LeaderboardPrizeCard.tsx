import { Image } from 'expo-image';
import { StyleSheet, View } from 'react-native';

import type { LeaderboardPrize } from '../../../core/records/user';
import { TextView } from '../../../ui/TextView';
import { tabular } from '../../../ui/theme/fonts';
import { palette } from '../../../ui/theme/palette';

interface LeaderboardPrizeCardProps {
  winningSplitUp?: readonly LeaderboardPrize[];
  /** The type of the leaderboard: "event" is a whole tournament. */
  activeKey: string;
  isIplLeaderboard?: boolean;
}

const COLUMNS = 3;

export function LeaderboardPrizeCard(props: LeaderboardPrizeCardProps) {
  const { winningSplitUp: prizes = [], activeKey, isIplLeaderboard } = props;
  if (prizes.length === 0) return null;
  const textStyle = !isIplLeaderboard && styles.onPink;

  return (
    <View style={[styles.card, !isIplLeaderboard && styles.pink]}>
      {isIplLeaderboard && (
        <Image
          source={require('../../../imagesv2/leaderboard/tournament_ground.svg')}
          contentFit="cover"
          contentPosition="top"
          style={StyleSheet.absoluteFill}
        />
      )}
      <View style={styles.plate}>
        <TextView h3>🏆 Cash Prizes</TextView>
      </View>
      <View style={[styles.prizes, prizes.length < COLUMNS && styles.few]}>
        {prizes.map(({ rank, amount }, index) => {
          const isTop = Number(rank) < 4;
          return (
            <View key={index} style={[styles.prize, isTop && styles.top]}>
              <TextView
                smallBold={isTop}
                extraSmall={!isTop}
                align="center"
                style={[tabular, textStyle]}
              >
                {`Rank ${rank}:${isTop ? '\n' : ''}₹${amount}`}
              </TextView>
            </View>
          );
        })}
      </View>
      <TextView extraSmall align="center" mt={8} mh={12} style={textStyle}>
        {`Winners will be announced at end of the ${activeKey === 'event' ? 'tournament' : 'week/month'}`}
      </TextView>
    </View>
  );
}

const styles = StyleSheet.create({
  card: {
    alignItems: 'center',
    marginHorizontal: 16,
    marginBottom: 4,
    paddingBottom: 12,
    borderRadius: 12,
    overflow: 'hidden',
  },
  pink: { backgroundColor: '#ED4E86' },
  /** White text is unreadable on pink. */
  onPink: { color: palette.ink },
  plate: {
    height: 36,
    justifyContent: 'center',
    paddingHorizontal: 28,
    marginBottom: 12,
    borderBottomLeftRadius: 12,
    borderBottomRightRadius: 12,
    backgroundColor: '#141D33',
  },
  prizes: {
    alignSelf: 'stretch',
    flexDirection: 'row',
    flexWrap: 'wrap',
    paddingHorizontal: 12,
    rowGap: 4,
  },
  few: { justifyContent: 'center' },
  prize: { width: `${100 / COLUMNS}%` },
  top: { paddingBottom: 4 },
});
