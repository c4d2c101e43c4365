/*
 * Shows the rewards page: deposit offers, the total bonus earned and the grid of rewards, with the
 * signup bonus modal on top when it is due. Rewards and profile come from the social reducer, the
 * offers from their own hook. The grid waits for both rewards and offers, while the total depends
 * on the profile alone.
 */
import { StyleSheet, View } from 'react-native';
import { useSelector } from 'react-redux';

import type { LuckyCard } from '../../../core/records/wallet';
import type { RootState } from '../../../core/store';
import { Loader } from '../../../ui/Loader';
import { TextView } from '../../../ui/TextView';
import { palette } from '../../../ui/theme/palette';
import { useDepositOffers } from '../deposit/useDepositOffers';
import { DepositOfferList } from './DepositOfferList';
import { Reward } from './Reward';
import { SignupBonusModal } from './SignupBonusModal';

interface RewardsTabProps {
  addMoney: (amount: number) => void;
  showCard: (card: LuckyCard) => void;
}

export function RewardsTab({ addMoney, showCard }: RewardsTabProps) {
  const rewards = useSelector((state: RootState) => state.socialReducer.getRewards);
  const profile = useSelector((state: RootState) => state.socialReducer.userProfile);
  const { offers, isLoading: areOffersLoading } = useDepositOffers();
  // The profile is taken as loaded once it is not an array. Until then the total is a dash, not
  // ₹0, which would look like a real result.
  const isProfileLoaded = !Array.isArray(profile);
  // The empty object leaves both values undefined. Reward then falls back to NaN for xp and leaves
  // the missing XP out of its text.
  const { total_rewards_earned: earned, xp_earned: xp } = isProfileLoaded ? profile : {};
  return (
    <View style={styles.page}>
      <DepositOfferList offers={areOffersLoading ? [] : offers} onAmountSelect={addMoney} />
      <View style={styles.total}>
        <TextView h2>Rewards</TextView>
        <TextView extraSmall opacity={0.8}>
          Total Earned Bonus
        </TextView>
        <TextView h1 style={styles.yellow}>
          {isProfileLoaded ? `₹${earned || 0}` : '–'}
        </TextView>
      </View>
      {/* Rendered after the offers above, so that the rewards do not move under a finger. */}
      {rewards && !areOffersLoading ? (
        <View style={styles.tiles}>
          {rewards.map((entry, place) => (
            <Reward key={place} {...{ entry, xp, showCard }} />
          ))}
        </View>
      ) : (
        <Loader description="Loading Rewards....." contentName="Your rewards" />
      )}
      <SignupBonusModal />
    </View>
  );
}

/**
 * Rows are filled with space-between, so two tiles of 48% leave a gap of 4% between them.
 */
const styles = StyleSheet.create({
  page: { gap: 16, padding: 16 },
  total: { alignItems: 'center', gap: 4 },
  yellow: { color: palette.yellow },
  tiles: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'space-between', rowGap: 12 },
});
