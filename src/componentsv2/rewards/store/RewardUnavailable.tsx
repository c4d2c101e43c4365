import { StyleSheet, View } from 'react-native';

import type { Navigation } from '../../../shell/NavigationService';
import { Button } from '../../../ui/Button';
import { EmptyState } from '../../../ui/EmptyState';

/** Shown if a notification opens a reward's screen without the reward. */
export const RewardUnavailable = ({ navigation }: { navigation: Navigation<object> }) => (
  <EmptyState
    imageUrl={require('../../../imagesv2/rewards/no-rewards.svg')}
    width={174}
    height={174}
    description="This reward is not available."
  >
    <View style={styles.way}>
      <Button
        primary
        label="SEE ALL REWARDS"
        onPress={() => navigation.leaveFor('RedeemPerqsOffers')}
      />
    </View>
  </EmptyState>
);

const styles = StyleSheet.create({ way: { width: 240 } });
