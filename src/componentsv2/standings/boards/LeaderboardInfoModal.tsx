import { Image } from 'expo-image';
import { StyleSheet } from 'react-native';

import { OkayModal } from '../../../ui/overlays/OkayModal';
import { TextView } from '../../../ui/TextView';

interface LeaderboardInfoModalProps {
  visible: boolean;
  cancelAction: () => void;
  isIplLeaderboard?: boolean;
}

const rules = (condition: string): readonly string[] => [
  `  1. Only the highest scoring squad you create and join a League ${condition} will be considered for the respective Leader-boards**.  The highest scoring ranks for that week and that month will receive prizes.`,
  '  2. Ranks on monthly/weekly/tournament leader-board are calculated based on the best performing squad of every match. The more teams you create and the more matches you play = better odds to win!',
  '  3. Contests end every Week(Sunday 23:59) and every month(Last day of the month 23:59) and the match should have ended within the last day of the month*.',
  '  4. Winners will get the Cash prizes as bonus at end of the week/month/tournament.',
  ' * If a match starts before the last day of the month(E.g 31st December) but is completed in the beginning of the next month(E.g 1st January), the points are calculated for the month the match has ended,(E.g January)',
  ' ** Only the squads which have joined in paid leagues will be considered for leader-board calculation. Tie Breaker - The total prizes will be split with the winners.',
];

export const LeaderboardInfoModal = ({ isIplLeaderboard, ...rest }: LeaderboardInfoModalProps) => (
  <OkayModal
    {...rest}
    picture={
      <Image source={require('../../../imagesv2/leaderboard/rules.svg')} style={styles.picture} />
    }
    title="How points are Considered?"
  >
    {rules(isIplLeaderboard ? 'in Indian T20 League' : '').map((rule) => (
      <TextView key={rule} extraSmallLight>
        {rule}
      </TextView>
    ))}
  </OkayModal>
);

const styles = StyleSheet.create({ picture: { width: 120, height: 120, marginBottom: 12 } });
