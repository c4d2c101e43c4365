import { useEffect, useEffectEvent, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSelector } from 'react-redux';

import { actions } from '../../api';
import { callAllEvents } from '../../core/analytics';
import { isPlaystoreBuild } from '../../core/config';
import { toNumber } from '../../core/lists';
import type { LuckyCard } from '../../core/records/wallet';
import { toPaise } from '../../core/rupees';
import { type RootState, store } from '../../core/store';
import { webSite } from '../../core/webSite';
import { app } from '../../platform/app';
import { type Navigation, useScreenFocus } from '../../shell/NavigationService';
import { AccountBlockedModal } from '../../ui/AccountBlockedModal';
import { addMoneyRouting } from '../../ui/addMoneyRouting';
import { Loader } from '../../ui/Loader';
import { RestrictedStateModal } from '../../ui/RestrictedStateModal';
import { Scroll } from '../../ui/Scroll';
import { Tabs } from '../../ui/Tabs';
import { OfferBannerCarousel } from '../dashboard/offers/OfferBannerCarousel';
import { OfferDetailModal } from '../dashboard/offers/OfferDetailModal';
import { WalletBalanceHeader } from './balance/WalletBalanceHeader';
import { LuckyCardModal } from './rewards/LuckyCardModal';
import { RewardsTab } from './rewards/RewardsTab';
import { pendingTax } from './tax/taxBreakup';
import { TdsBreakupSheet } from './tax/TdsBreakupSheet';
import { TransactionFilterChips } from './transactions/TransactionFilterChips';
import { TransactionList } from './transactions/TransactionList';

interface WalletScreenProps {
  navigation: Pick<Navigation, 'navigate'>;
  /** Shows that it can be pulled down. */
  barVisible?: boolean;
}

/** The tabs by their place, as other screens name them. */
const tabKeys = ['Reward', 'transactions'] as const;

/** Until the offer's card has left. */
const LEAVING = 300;

/** What the user has, where it came from, and the ways to more. */
export function WalletScreen({ navigation, barVisible }: WalletScreenProps) {
  const user = useSelector((state: RootState) => state.userReducer.userData);
  const wallet = useSelector((state: RootState) => state.userReducer.walletBalance);
  const isLoaded = useSelector((state: RootState) => state.userReducer.walletInfoLoaded);
  const tdsInfo = useSelector((state: RootState) => state.userReducer.tdsInfo.tdsInfo);
  const barred = useSelector(
    (state: RootState) => state.userReducer.restrictedStates.restricted_states,
  );
  const images = useSelector((state: RootState) => state.userReducer.images);
  const offerExpiry = useSelector((state: RootState) => state.userReducer.offerExpiry);
  const transactions = useSelector((state: RootState) => state.userReducer.transactionList);
  const isFetching = useSelector((state: RootState) => state.userReducer.isFetchingTransactions);

  const [tab, setTab] = useState<string>(tabKeys[0]);
  const [isStopped, setStopped] = useState(false);
  const [isTaxOpen, setTaxOpen] = useState(false);
  const [offer, setOffer] = useState<number>();
  const [card, setCard] = useState<LuckyCard>();

  const load = () =>
    Promise.all([
      actions.getWalletInfo(),
      actions.getTDSInfo(),
      actions.getUserProfile(user.id),
      actions.getRewards(),
      actions.getSurpriseBonusList(),
    ]);
  const isFocused = useScreenFocus();
  const arrive = useEffectEvent(() => void load());
  useEffect(() => {
    if (isFocused) arrive();
  }, [isFocused]);

  /** Whoever may not deposit now is told so, whichever way he takes. */
  const unlessStopped = (go: () => void) => () => {
    if (store.getState().userReducer.walletBalance.deposit_service_stopped) setStopped(true);
    else go();
  };
  const addMoney = unlessStopped(() => {
    if (isPlaystoreBuild && user.aadhar_status !== 'Verified') {
      navigation.navigate('KycAadhaar', { fromScreen: 'AddMoney' });
      return;
    }
    callAllEvents('wallet_add_money', user.id, { mobileNumber: user.mobile_number });
    navigation.navigate('AddMoney', {
      changeTab: (place: number) => setTab(tabKeys[place] ?? tabKeys[0]),
      luckyCardOpen: setCard,
    });
  });
  const addAmount = (amount?: number) => unlessStopped(() => addMoneyRouting(user, amount))();

  const showPolicy = () => {
    setTaxOpen(false);
    callAllEvents('tax_deduction_know_more_wallet', user.id);
    navigation.navigate('StaticWebView', { title: 'TDS Policy', webUrl: `${webSite}/tds-policy` });
  };

  if (!isLoaded) return <Loader description="Fetching wallet" />;
  const winnings = toPaise(toNumber(wallet.withdrawal_amount) || 0);
  const shownOffer = offer === undefined ? undefined : images[offer];
  return (
    <>
      <Scroll onRefresh={load}>
        <WalletBalanceHeader
          {...{ wallet, addMoney, barVisible }}
          tdsAction={() => setTaxOpen(true)}
          pendingDeduction={tdsInfo?.net_winnings ? pendingTax(tdsInfo) : 0}
        />
        <View style={styles.offers}>
          <OfferBannerCarousel
            wallet
            videoBannerPaused
            {...{ images, offerExpiry }}
            userId={user.id}
            showOfferModal={setOffer}
          />
        </View>
        <Tabs
          inPage
          selected={tab}
          onSelect={setTab}
          tabs={[
            {
              key: 'Reward',
              title: 'Reward',
              content: <RewardsTab addMoney={addAmount} showCard={setCard} />,
            },
            {
              key: 'transactions',
              title: 'Transactions',
              content: (
                <View style={styles.transactions}>
                  <TransactionFilterChips />
                  <TransactionList
                    {...{ navigation, actions }}
                    userId={user.id}
                    transactionHistory={transactions}
                    isFetchingTransactions={isFetching}
                  />
                </View>
              ),
            },
          ]}
        />
      </Scroll>
      {isStopped && <AccountBlockedModal confirmAction={() => setStopped(false)} />}
      {shownOffer && (
        <OfferDetailModal
          bannerData={shownOffer.extra_data}
          hideModal={() => setTimeout(() => setOffer(undefined), LEAVING)}
          navigateAction={() => addAmount(shownOffer.deposit_amount)}
        />
      )}
      {card && <LuckyCardModal cardData={card} onClose={() => setCard(undefined)} />}
      {tdsInfo && (
        <TdsBreakupSheet
          fromWallet
          isOpen={isTaxOpen}
          onClose={() => setTaxOpen(false)}
          confirmAction={() => setTaxOpen(false)}
          knowMore={showPolicy}
          tdsInfo={tdsInfo}
          amount={winnings}
          withdrawableAmount={winnings}
        />
      )}
      {barred.includes(user.state ?? '') && (
        <RestrictedStateModal
          showIllegalModal
          hideChangeOption
          buttonLabel="Exit Game"
          restrictedStates={barred}
          onPress={app.exit}
        />
      )}
    </>
  );
}

const styles = StyleSheet.create({
  offers: { marginVertical: 16 },
  transactions: { paddingTop: 12 },
});
