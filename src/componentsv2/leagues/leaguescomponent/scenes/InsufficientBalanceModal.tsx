import { Image } from 'expo-image';
import { StyleSheet, View } from 'react-native';
import Animated, { FadeInDown } from 'react-native-reanimated';
import { useSelector } from 'react-redux';

import { checkEarlierDeposits, warnOfUnbookedDeposit } from '../../../../api/deposits';
import {
  entryFeeSplit,
  missingAmount,
  withWalletBalances,
} from '../../../../core/leagues/entryFeeSplit';
import { getPromocode } from '../../../../core/leagues/promoCodes';
import { orZero } from '../../../../core/lists';
import type { League } from '../../../../core/records/league';
import type { PromoCodeEntry } from '../../../../core/records/offers';
import type { WalletBalance } from '../../../../core/records/wallet';
import { type RootState, store } from '../../../../core/store';
import { Button } from '../../../../ui/Button';
import { useIfFocused } from '../../../../ui/hooks/useIfFocused';
import { useInsets } from '../../../../ui/hooks/useInsets';
import { usePending } from '../../../../ui/hooks/usePending';
import { Backdrop } from '../../../../ui/overlays/Backdrop';
import { TextView } from '../../../../ui/TextView';
import { tabular } from '../../../../ui/theme/fonts';
import { palette } from '../../../../ui/theme/palette';
import { TouchOpacity } from '../../../../ui/touchables';
import { getJoinRefusal } from '../gates/joinRefusals';
import { useWhenSquadsLoaded } from '../gates/useWhenSquadsLoaded';
import type { InsufficientBalanceModalProps } from './sceneProps';

/** For one more squad: what each part of the wallet contains and pays, and what is missing. */
function getBalances(league: League, wallet: WalletBalance, codes: readonly PromoCodeEntry[]) {
  const leagueWithBalances = withWalletBalances(league, wallet);
  const split = entryFeeSplit(leagueWithBalances, 1, getPromocode(league, codes));
  const winnings = orZero(wallet.withdrawal_amount);
  return {
    bonus: { balance: orZero(wallet.bonus_amount), used: split.bonus },
    unutilized: { balance: orZero(wallet.unutilized_amount), used: split.unutilized },
    withdrawal: { balance: winnings, used: Math.min(winnings, split.withdrawal) },
    missing: missingAmount(leagueWithBalances, split),
  };
}

/**
 * Opens if the wallet doesn't cover an entry fee. Leads to a deposit, or to the league for a promo
 * code.
 */
export function InsufficientBalanceModal(props: InsufficientBalanceModalProps) {
  const {
    actions,
    leagueData: league,
    hideBonusModal,
    goToWallet,
    navigation,
    showPickSquadModal,
  } = props;
  const wallet = useSelector((state: RootState) => state.userReducer.walletBalance);
  const codes = useSelector((state: RootState) => state.leaguesReducer.promocodeForLeague);
  const { bonus, unutilized, withdrawal, missing } = getBalances(league, wallet, codes);
  const { bottom } = useInsets();

  const whenSquadsLoaded = useWhenSquadsLoaded(league.match_id, actions);
  const enterLeague = (squads: number) => {
    if (squads === 0 || squads <= orZero(league.total_joined_squads)) showPickSquadModal();
    else navigation.navigate('JoinLeague', { league_id: league.id, match_id: league.match_id });
  };
  const openLeague = () => void whenSquadsLoaded(enterLeague);

  const [ifFocused] = useIfFocused();
  const continueJoining = ifFocused(async (latest: League, tappedAt: number) => {
    const { userReducer, leaguesReducer } = store.getState();
    const { walletBalance } = userReducer;
    const { missing: amount } = getBalances(
      latest,
      walletBalance,
      leaguesReducer.promocodeForLeague,
    );
    const refusal = getJoinRefusal(latest, 1);
    if (amount && !refusal) {
      if (!(await warnOfUnbookedDeposit(tappedAt))) goToWallet(amount);
      return;
    }
    hideBonusModal();
    if (refusal) actions.showErrorMessage(refusal);
    else openLeague();
  });
  /** Checks again first: an earlier deposit may have arrived, and the league may be full by now. */
  const [isChecking, addMoney] = usePending(async () => {
    const tappedAt = performance.now();
    let latest = league;
    const loadLeague = () =>
      actions.getJoinLeagueDetails(league.id ?? '', (response) => (latest = response), true);
    await checkEarlierDeposits(() => Promise.all([actions.getWallet(), loadLeague()]));
    continueJoining(latest, tappedAt);
  });
  const buttonText = missing ? `DEPOSIT ₹${missing} TO JOIN` : 'JOIN';

  return (
    <Backdrop onBack={hideBonusModal} style={[styles.veil, { paddingBottom: 16 + bottom }]}>
      <Animated.View entering={FadeInDown.delay(100).duration(400)} style={styles.panel}>
        <Image
          source={require('../../../../imagesv2/joinleague/too-little-money.svg')}
          style={styles.picture}
        />
        <TextView h2 align="center" mh={24}>
          You don&apos;t have enough real cash in wallet.
        </TextView>
        <View style={styles.groups}>
          <View style={styles.bonus}>
            <TextView extraSmallBold align="center">
              Bonus Cash
            </TextView>
            <View style={styles.cells}>
              <Cell name="Bonus" {...bonus} />
            </View>
          </View>
          <View style={styles.real}>
            <TextView extraSmallBold align="center">
              Real Cash
            </TextView>
            <View style={styles.cells}>
              <Cell name="Unutilized" {...unutilized} />
              <TextView small opacity={0.6}>
                +
              </TextView>
              <Cell name="Withdrawal" {...withdrawal} />
            </View>
          </View>
        </View>
        <View>
          <TextView extraSmall opacity={0.8} align="center">
            You can use bonus only in leagues
          </TextView>
          <View style={styles.line}>
            <TextView extraSmall opacity={0.8}>
              with
            </TextView>
            <TextView fontSize={10} style={styles.tag}>
              100% Bonus
            </TextView>
          </View>
        </View>
        <TouchOpacity onPress={openLeague} style={styles.promo}>
          <TextView smallBold style={styles.green}>
            You got Promo Code?
          </TextView>
        </TouchOpacity>
        <View style={styles.buttons}>
          <Button
            quaternary
            width="32%"
            style={styles.button}
            label="CLOSE"
            fontSize={14}
            onPress={hideBonusModal}
          />
          <Button
            primary
            width="65%"
            style={styles.button}
            loading={isChecking}
            accessibilityLabel={buttonText}
            onPress={addMoney}
          >
            <TextView btnLight fontSize={14} numberOfLines={1} adjustsFontSizeToFit>
              {buttonText}
            </TextView>
          </Button>
        </View>
      </Animated.View>
    </Backdrop>
  );
}

const Cell = ({ name, balance, used }: { name: string; balance: number; used: number }) => (
  <View style={styles.cell}>
    <TextView extraSmall opacity={0.8}>
      {name}
    </TextView>
    <TextView extraSmall opacity={0.8} style={tabular}>
      {`₹${balance}`}
    </TextView>
    <TextView h3 numberOfLines={1} adjustsFontSizeToFit style={tabular}>
      {used ? `-₹${used}` : '₹0'}
    </TextView>
  </View>
);

const styles = StyleSheet.create({
  veil: { justifyContent: 'flex-end' },
  panel: {
    gap: 16,
    alignItems: 'center',
    paddingTop: 72,
    paddingHorizontal: 16,
    paddingBottom: 16,
    borderRadius: 20,
    backgroundColor: palette.card,
  },
  picture: { position: 'absolute', top: -60, width: 120, height: 120 },
  groups: { alignSelf: 'stretch', flexDirection: 'row', gap: 8 },
  bonus: { flex: 1, gap: 6 },
  real: { flex: 2, gap: 6 },
  cells: {
    flexDirection: 'row',
    alignItems: 'center',
    paddingVertical: 8,
    borderRadius: 8,
    backgroundColor: palette.lightforeground,
  },
  cell: { flex: 1, alignItems: 'center', gap: 2 },
  line: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 6,
    marginTop: 4,
  },
  tag: {
    paddingHorizontal: 6,
    borderRadius: 4,
    overflow: 'hidden',
    backgroundColor: palette.primary,
  },
  // A large touch target. The negative margins keep the spacing.
  promo: { minHeight: 44, justifyContent: 'center', marginVertical: -12 },
  green: { color: palette.secondary },
  button: { paddingHorizontal: 12 },
  buttons: { alignSelf: 'stretch', flexDirection: 'row', justifyContent: 'space-between' },
});
