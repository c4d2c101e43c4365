/*
 * Renders the wallet as a full screen or inside a sheet: balance, offers, the two tabs and the
 * modals above them. The figures come from the store, which the requests at the top fill, while
 * local state holds the selected tab and what is open. Deposits pass a common check before they go
 * on, and withdrawals are sent to the screen that a helper chooses. Lucky cards from the rewards
 * and from deposits end up in the same state, which opens one modal.
 */
import { useState } from 'react';
import { StyleSheet, View, type ScrollViewProps } from 'react-native';
import { useSelector } from 'react-redux';

import { actions } from '../../api';
import { exitApp } from '../../api/clubTalk/exitApp';
import { callAllEvents } from '../../core/analytics';
import { isPlaystoreBuild } from '../../core/config';
import { roundToPaise } from '../../core/format/rupees';
import { orZero } from '../../core/lists';
import { isFromRestrictedState } from '../../core/money/paidPlay';
import { pendingTax } from '../../core/money/taxBreakup';
import type { LuckyCard } from '../../core/records/wallet';
import { type RootState, store } from '../../core/store';
import { emptyBalance } from '../../core/store/userReducer';
import type { Navigation } from '../../shell/NavigationService';
import { AccountBlockedModal } from '../../ui/account/AccountBlockedModal';
import { addMoneyRouting } from '../../ui/account/addMoneyRouting';
import { RestrictedStateModal } from '../../ui/account/RestrictedStateModal';
import { useLoad } from '../../ui/hooks/useLoad';
import { useWaitWithTimeout } from '../../ui/hooks/useWaitWithTimeout';
import { Inert } from '../../ui/layout/Inert';
import { claimResponder } from '../../ui/layout/responders';
import { Scroll } from '../../ui/layout/Scroll';
import { Tabs } from '../../ui/layout/Tabs';
import { Loader } from '../../ui/Loader';
import { OfferDetailModal } from '../../ui/overlays/OfferDetailModal';
import { ScreenModal } from '../../ui/overlays/ScreenModal';
import { OfferBannerCarousel } from '../dashboard/offers/OfferBannerCarousel';
import { WalletBalanceHeader } from './balance/WalletBalanceHeader';
import { LuckyCardModal } from './rewards/LuckyCardModal';
import { RewardsTab } from './rewards/RewardsTab';
import { TdsBreakupSheet } from './tax/TdsBreakupSheet';
import { TransactionsTab } from './transactions/TransactionsTab';
import { taxPolicy } from './webPages';
import { canWithdraw, withdrawalDestination } from './withdraw/withdrawalDestination';

interface WalletScreenProps extends Pick<ScrollViewProps, 'onScroll'> {
  navigation: Pick<Navigation, 'navigate'>;
  /**
   * Closes the sheet around the wallet. In a sheet, the balance does not scroll: the user drags the
   * sheet by it.
   */
  onClose?: () => void;
}

/** Other screens select a tab by its index. */
const tabKeys = ['Reward', 'transactions'] as const;

/**
 * The offer stays in the state this long after it is dismissed, so its content does not vanish
 * during the closing animation.
 */
const CLOSE_ANIMATION_MS = 300;

export function WalletScreen({ navigation, onClose, onScroll }: WalletScreenProps) {
  // The presence of `onClose` is the sole sign of being in a sheet.
  const inSheet = !!onClose;
  const user = useSelector((state: RootState) => state.userReducer.userData);
  // Until a balance has arrived this is the `emptyBalance` object, and the checks below recognise
  // it by identity.
  const wallet = useSelector((state: RootState) => state.userReducer.walletBalance);
  // After the timeout, the wallet opens without a balance, since deposits do not need it.
  const isLoading = useWaitWithTimeout(
    !useSelector((state: RootState) => state.userReducer.walletInfoLoaded),
  );
  const tdsInfo = useSelector((state: RootState) => state.userReducer.tdsInfo.tdsInfo);
  const restrictedStates = useSelector(
    (state: RootState) => state.userReducer.restrictedStates.restricted_states,
  );
  const isRestricted = useSelector(({ userReducer }: RootState) =>
    isFromRestrictedState(userReducer),
  );
  const images = useSelector((state: RootState) => state.userReducer.images);

  const [tab, setTab] = useState<string>(tabKeys[0]);
  const [areDepositsStopped, setDepositsStopped] = useState(false);
  const [isTaxOpen, setTaxOpen] = useState(false);
  // An index into `images`, not an offer. 0 is valid, so it has to be compared with undefined.
  const [offer, setOffer] = useState<number>();
  const [card, setCard] = useState<LuckyCard>();

  // The profile request is wrapped because it needs the user's id, whereas the others are passed
  // as they are.
  const requests = [
    actions.getWalletInfo,
    actions.getTDSInfo,
    () => actions.getUserProfile(user.id),
    actions.getRewards,
    actions.getSurpriseBonusList,
  ];
  const { refetch } = useLoad(requests);
  /** Reloads the transactions, too, so that they match the balance. */
  const reload = () => Promise.all([refetch(), actions.RefreshTransactionList(0, 30)]);

  /** Returns true if the user cannot deposit now, and shows the reason. */
  const checkDepositsBlocked = (): boolean => {
    // No further message is needed, since the restriction modal is already open for such a user.
    if (isRestricted) return true;
    // Read from the store at the time of the press, so a balance that arrived after the last
    // render counts. A missing flag means that deposits are open.
    const { deposit_service_stopped: stopped = false } = store.getState().userReducer.walletBalance;
    setDepositsStopped(stopped);
    return stopped;
  };
  // The order matters: a blocked deposit goes nowhere, and the event is sent just before the
  // deposit screen opens, not when the user is led to the identity check.
  const addMoney = () => {
    if (checkDepositsBlocked()) return;
    if (isPlaystoreBuild && user.aadhar_status !== 'Verified') {
      navigation.navigate('KycAadhaar', { fromScreen: 'AddMoney' });
      return;
    }
    callAllEvents('wallet_add_money', user.id, { mobileNumber: user.mobile_number });
    // The callbacks let the deposit screen act on the wallet that stays below it.
    navigation.navigate('AddMoney', {
      // Index 1 selects the transactions. An index outside the list, such as 5, falls back to the
      // rewards.
      changeTab: (index: number) => setTab(tabKeys[index] ?? tabKeys[0]),
      luckyCardOpen: setCard,
    });
  };
  // For deposits with a suggested amount, from an offer or a reward. They pass the same check, and
  // `addMoneyRouting` takes over from there.
  const addAmount = (amount?: number) => {
    if (!checkDepositsBlocked()) addMoneyRouting(user, amount, setCard);
  };

  // 'location' is not used as a route name and leads to 'Withdraw'. Other results are passed on as
  // routes.
  const withdraw = () => {
    const destination = withdrawalDestination(user, wallet);
    navigation.navigate(destination === 'location' ? 'Withdraw' : destination);
  };

  // Closes the sheet first, so that it is not still open when the user returns from the page.
  const showPolicy = () => {
    setTaxOpen(false);
    callAllEvents('tax_deduction_know_more_wallet', user.id);
    navigation.navigate('StaticWebView', taxPolicy);
  };

  // Has to stay below the hooks, since React needs the same hooks to run on each render.
  if (isLoading) return <Loader description="Fetching wallet" />;
  // An absent amount counts as 0, so the tax sheet gets a number even without a balance.
  const winnings = roundToPaise(orZero(wallet.withdrawal_amount));
  // An index without an image gives undefined, and then no modal is shown.
  const shownOffer = offer === undefined ? undefined : images[offer];
  // Built once and placed either above the scroll view or inside it. An unknown balance is passed
  // as an empty object, so the header can tell it from zero amounts. Without net winnings, the
  // pending deduction is 0.
  const balance = (
    <WalletBalanceHeader
      addMoney={addMoney}
      wallet={wallet === emptyBalance ? {} : wallet}
      barVisible={inSheet}
      tdsAction={() => setTaxOpen(true)}
      pendingDeduction={tdsInfo?.net_winnings ? pendingTax(tdsInfo) : 0}
    />
  );
  // An unknown balance does not count as too little, so the button to withdraw stays available.
  // With a minimum of ₹100, a known ₹99 removes it.
  const hasTooLittle = wallet !== emptyBalance && !canWithdraw(user, wallet);
  // False for an unrestricted user, which renders nothing below. Leaving out `onWithdraw` removes
  // the way to withdraw, as in Play Store builds.
  const restrictionModal = isRestricted && (
    <RestrictedStateModal
      showIllegalModal
      hideChangeOption
      buttonLabel="Exit Game"
      restrictedStates={restrictedStates}
      onPress={exitApp}
      onWithdraw={isPlaystoreBuild || hasTooLittle ? undefined : withdraw}
    />
  );
  // The modals lie outside the inert part, so a restricted user can still use the buttons of the
  // restriction modal but not the wallet behind it. In a sheet, that modal gets its own screen
  // layer, and going back closes the whole sheet.
  return (
    <>
      <Inert when={isRestricted}>
        {/* A scroll view would take over the gesture that drags the sheet. */}
        {inSheet && <View {...claimResponder}>{balance}</View>}
        <Scroll onRefresh={reload} onScroll={onScroll} scrollEventThrottle={16}>
          {!inSheet && balance}
          <View style={styles.offers}>
            <OfferBannerCarousel
              wallet
              videoBannerPaused
              images={images}
              userId={user.id}
              showOfferModal={setOffer}
            />
          </View>
          <Tabs
            hasAutoHeight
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
                content: <TransactionsTab navigation={navigation} />,
              },
            ]}
          />
        </Scroll>
      </Inert>
      {areDepositsStopped && (
        <AccountBlockedModal confirmAction={() => setDepositsStopped(false)} />
      )}
      {shownOffer && (
        <OfferDetailModal
          bannerData={shownOffer.extra_data}
          hideModal={() => setTimeout(() => setOffer(undefined), CLOSE_ANIMATION_MS)}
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
      {restrictionModal && inSheet ? (
        <ScreenModal onBack={onClose}>{restrictionModal}</ScreenModal>
      ) : (
        restrictionModal
      )}
    </>
  );
}

const styles = StyleSheet.create({
  offers: { marginTop: 16 },
});
