import dayjs from 'dayjs';
import { StyleSheet, View } from 'react-native';

import type { Actions } from '../../../api';
import { callAllEvents } from '../../../core/analytics';
import { formatIndianCurrency } from '../../../core/format/currency';
import type { Id } from '../../../core/records/id';
import type {
  DailyCheckinGameData,
  RewardEntry,
  SocialProfile,
  XpTask,
} from '../../../core/records/social';
import type { Navigation } from '../../../shell/NavigationService';
import { CountDown } from '../../../ui/game/CountDown';
import { useToday } from '../../../ui/hooks/useToday';
import { TextView } from '../../../ui/TextView';
import { palette } from '../../../ui/theme/palette';
import { Reward } from '../../wallet/rewards/Reward';
import { DailyCheckInCard } from './DailyCheckInCard';
import { isExtraTask } from './tasks';
import { XpTaskTable } from './XpTaskTable';

interface ActivityTabProps {
  profile: SocialProfile;
  game: DailyCheckinGameData;
  rewards?: readonly RewardEntry[];
  userId?: Id;
  actions: Pick<Actions, 'claimXp' | 'getRewards'>;
  navigation: Pick<Navigation, 'navigate'>;
  showCard: (card: RewardEntry) => void;
}

export function ActivityTab(props: ActivityTabProps) {
  const { profile, game, rewards = [], userId, actions, navigation } = props;
  const { total_rewards_earned: total } = profile;
  const today = useToday();

  const openCard = (card: RewardEntry) => {
    if (!card.is_open) callAllEvents('prf_activity_lucky_cards', userId);
    props.showCard(card);
  };
  const claim = async (task: XpTask) => {
    if (!task.id || !userId) return;
    if (!isExtraTask(task)) callAllEvents('prf_xp_claim', userId);
    await actions.claimXp(task.id, userId);
    // The rewards contain the next level with a prize, which the claimed XP may have reached.
    void actions.getRewards();
  };
  return (
    <View style={styles.page}>
      <View>
        <View style={styles.header}>
          <TextView smallBold>Today's XP tasks</TextView>
          <CountDown matchDate={dayjs(today).endOf('day').toDate()} style={styles.time} />
        </View>
        <XpTaskTable tasks={profile.tasks ?? []} onClaim={claim} />
      </View>
      <DailyCheckInCard game={game} userData={profile} navigation={navigation} />
      <View style={styles.total}>
        <TextView h2 accessibilityRole="header">
          Rewards
        </TextView>
        <TextView style={styles.quiet}>
          {'Total '}
          <TextView smallBold fontSize={20} style={styles.yellow}>
            {formatIndianCurrency(total || 0, true)}
          </TextView>
        </TextView>
      </View>
      <View style={styles.tiles}>
        {rewards.map((entry, index) => (
          <Reward key={index} entry={entry} xp={profile.xp_earned} showCard={openCard} />
        ))}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  page: { width: '95%', alignSelf: 'center', gap: 16, paddingTop: 16, paddingBottom: 24 },
  header: {
    width: 182,
    gap: 4,
    paddingVertical: 8,
    paddingHorizontal: 12,
    borderTopLeftRadius: 12,
    borderTopRightRadius: 12,
    backgroundColor: palette.lightforeground,
  },
  time: {
    width: 70,
    overflow: 'hidden',
    paddingVertical: 2,
    borderRadius: 10,
    backgroundColor: '#00CE22',
    color: palette.ink,
    fontSize: 12,
    textAlign: 'center',
  },
  total: { alignItems: 'center', gap: 4, marginTop: 8 },
  quiet: { color: palette.quiet },
  yellow: { color: palette.yellow },
  tiles: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'space-between', rowGap: 12 },
});
