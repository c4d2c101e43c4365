import { Image } from 'expo-image';
import { useEffect, useEffectEvent, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSelector } from 'react-redux';

import { actions } from '../../../api';
import { fetchPaymentList, verifyWithdrawOtpAsync } from '../../../api/payouts';
import { callAllEvents } from '../../../core/analytics';
import { formatIndianCurrency } from '../../../core/currency';
import { type RootState, store } from '../../../core/store';
import { unknownBalance } from '../../../core/store/userReducer';
import { webSite } from '../../../core/webSite';
import type { Navigation } from '../../../shell/NavigationService';
import { Button } from '../../../ui/Button';
import { Loader } from '../../../ui/Loader';
import { palette } from '../../../ui/palette';
import { Scroll } from '../../../ui/Scroll';
import { Sheet } from '../../../ui/Sheet';
import { TextView } from '../../../ui/TextView';
import { usePending } from '../../../ui/usePending';
import { NumericKeypad } from '../keypad/NumericKeypad';
import { SuccessOverlay } from '../overlays/SuccessOverlay';
import { taxDeduction } from '../tax/taxBreakup';
import { TdsBreakupSheet } from '../tax/TdsBreakupSheet';
import { AccountRow } from './AccountRow';
import { AddBankForm } from './AddBankForm';
import { AddUpiForm } from './AddUpiForm';
import { AmountCard } from './AmountCard';
import { TdsConfirmModal } from './TdsConfirmModal';
import { UpiOtpSheet } from './UpiOtpSheet';
import { type AccountKind, bankLabel, firstChoice, isInRange, limitsOf } from './withdrawal';

interface WithdrawPanelProps {
  navigation: Navigation;
  showKeyboard: boolean;
  setShowKeyboard: (isShown: boolean) => void;
}

/** What lies over the panel. */
type Cover = 'upi' | 'bank' | 'verifyOtp' | 'tax' | 'confirm';

/** Digits of an amount. */
const LONGEST = 5;
const CELEBRATION = 3000;

/** Takes money out of the wallet, to an account that is linked here, too. */
export function WithdrawPanel({ navigation, showKeyboard, setShowKeyboard }: WithdrawPanelProps) {
  const user = useSelector((state: RootState) => state.userReducer.userData);
  const wallet = useSelector((state: RootState) => state.userReducer.walletBalance);
  const isWalletLoaded = useSelector((state: RootState) => state.userReducer.walletInfoLoaded);
  const list = useSelector((state: RootState) => state.withdrawReducer.paymentList);
  const { upi, bank, tds_info: tdsInfo = {}, withdrawalPending: isPending } = list;
  const [amount, setAmount] = useState('');
  const [hasError, setError] = useState(false);
  const [picked, setPicked] = useState<AccountKind>();
  const [cover, setCover] = useState<Cover>();
  const [isDone, setDone] = useState(false);

  const load = useEffectEvent(() => void store.dispatch(fetchPaymentList()));
  useEffect(() => load(), []);
  useEffect(() => {
    if (!isDone) return;
    const timer = setTimeout(() => setDone(false), CELEBRATION);
    return () => clearTimeout(timer);
  }, [isDone]);

  const limits = limitsOf(wallet, user);
  const isTaxed = !!amount && (tdsInfo.net_winnings ?? 0) > 0;
  const deduction = amount ? taxDeduction(Number(amount), tdsInfo) : 0;
  // An account that has gone is nobody's choice.
  const isPickedLinked = picked === 'upi' ? !!upi.beneId : picked === 'bank' && !!bank.is_active;
  const target = isPickedLinked ? picked : firstChoice(upi, bank);

  const tell = (event: string) => callAllEvents(event, user.id);
  const open = (next: Cover) => {
    setShowKeyboard(false);
    setCover(next);
  };
  const close = () => setCover(undefined);
  /** An answer may come late: what was opened since then stays. */
  const end = (ended: Cover) => setCover((now) => (now === ended ? undefined : now));

  const type = (text: string) => {
    if (text.length > LONGEST) return;
    setAmount(text);
    setError(!isInRange(text, limits));
  };

  const [isWithdrawing, withdraw] = usePending(async () => {
    const account = target === 'bank' ? bank : upi;
    if (!target || account.beneId === undefined || !isInRange(amount, limits)) return;
    const succeed = () => {
      setDone(true);
      setAmount('');
      setError(false);
      setShowKeyboard(false);
      void actions.getWithdrawInfo();
      // Its tax and what is under way have changed, too.
      void store.dispatch(fetchPaymentList());
    };
    await store.dispatch(
      verifyWithdrawOtpAsync(
        account.beneId,
        amount,
        '',
        succeed,
        undefined,
        undefined,
        target,
        user.id,
        navigation,
      ),
    );
  });

  const showPolicy = () =>
    navigation.navigate('StaticWebView', { title: 'TDS Policy', webUrl: `${webSite}/tds-policy` });
  const explainTax = () => {
    if (isTaxed) {
      tell('tax_deduction_how_pressed');
      open('tax');
    } else {
      tell('tax_deduction_check_policy');
      showPolicy();
    }
  };

  const isFirstLoad = list.fetching && upi.beneId === undefined && bank.beneId === undefined;
  const isWalletAwaited = wallet === unknownBalance && !isWalletLoaded;
  if ((isFirstLoad || isWalletAwaited) && !isDone) return <Loader description="Loading..." />;
  if (limits.available < limits.min && !isDone) {
    const playMore = () => {
      navigation.popToTop();
      navigation.navigate('MatchesList');
    };
    return <NotEnough available={limits.available} min={limits.min} onPlay={playMore} />;
  }

  const canWithdraw = !isPending && (bank.is_active || !!upi.beneId);
  return (
    <View style={styles.page}>
      <Scroll contentContainerStyle={[styles.content, isPending && styles.faint]}>
        {list.withdrawalPendingCount === 1 && (
          <View style={styles.notice}>
            <TextView extraSmall lineHeight={16} style={styles.dark}>
              We suggest you to wait until the previous withdrawal is completed before initiating a
              new transaction.
            </TextView>
          </View>
        )}
        <AmountCard
          {...{ amount, limits, hasError }}
          isActive={showKeyboard}
          disabled={isPending}
          onPress={() => setShowKeyboard(true)}
          tax={isTaxed ? deduction : undefined}
          onTaxPress={explainTax}
        />
        {(!!upi.beneId || !!bank.beneId) && <TextView smallBold>Withdraw money to</TextView>}
        {!!upi.beneId && (
          <AccountRow
            kind="upi"
            title={upi.account_number ?? ''}
            description="⚡ Instant Withdrawal"
            isChosen={target === 'upi'}
            disabled={isPending}
            onPress={() => setPicked('upi')}
          />
        )}
        {!!bank.beneId && (
          <AccountRow
            kind="bank"
            title={bankLabel(bank)}
            description={
              bank.is_active
                ? 'Instant or within 48 hours Withdrawal'
                : 'please wait while we are verifying your bank details, we will notify you within 12 hrs'
            }
            isChosen={target === 'bank'}
            isChecking={!bank.is_active}
            disabled={isPending}
            onPress={() => setPicked('bank')}
          />
        )}
        {(!upi.beneId || !bank.beneId) && (
          <TextView smallBold>Add an account for withdrawal</TextView>
        )}
        {!upi.beneId && (
          <AccountRow
            kind="upi"
            title="UPI ID"
            description="⚡ Instant Withdrawal"
            disabled={isPending}
            onPress={() => {
              tell('add_upi_id');
              open('upi');
            }}
          />
        )}
        {!bank.beneId && (
          <AccountRow
            kind="bank"
            title="Bank Account"
            description="Instant or within 48 hours withdrawal"
            disabled={isPending}
            onPress={() => {
              tell('add_bank_account');
              open('bank');
            }}
          />
        )}
      </Scroll>

      {canWithdraw && (
        <View style={styles.footer}>
          <Button
            primary
            enablethrottle
            borderRadius={25}
            loading={isWithdrawing}
            disabled={!target || !isInRange(amount, limits)}
            onPress={() => (isTaxed ? open('confirm') : withdraw())}
          >
            <TextView btnLight>
              {amount
                ? `WITHDRAW ${formatIndianCurrency(Number(amount) - deduction, true)}`
                : 'WITHDRAW'}
            </TextView>
          </Button>
        </View>
      )}
      {showKeyboard && !isPending && (
        <NumericKeypad ignoreLeadingZeroes textInput={amount} setTextInput={type} />
      )}
      {isPending && list.withdrawalPendingCount === 2 && (
        <PendingBanner
          onPress={() => {
            const transaction = list.pendingTransactionDetails;
            navigation.navigate('TransactionDetails', {
              transaction: { ...transaction, updatedAt: transaction.createdAt },
              balance: transaction.total_amount,
            });
          }}
        />
      )}

      <Sheet isOpen={cover === 'upi' || cover === 'bank'} onClose={close} noOutsideTap>
        {cover === 'upi' && <AddUpiForm onConfirmed={() => setCover('verifyOtp')} />}
        {cover === 'bank' && <AddBankForm onCloseSheet={() => end('bank')} />}
      </Sheet>
      {cover === 'verifyOtp' && (
        <UpiOtpSheet mobileNumber={user.mobile_number} onCloseSheet={() => end('verifyOtp')} />
      )}
      <TdsBreakupSheet
        isOpen={cover === 'tax'}
        onClose={close}
        tdsInfo={tdsInfo}
        amount={Number(amount)}
        withdrawableAmount={limits.available}
        confirmAction={() => {
          tell('tax_deduction_got_it_pressed');
          close();
        }}
        knowMore={() => {
          tell('tax_deduction_know_more');
          showPolicy();
        }}
      />
      {cover === 'confirm' && (
        <TdsConfirmModal
          {...{ amount, deduction }}
          goBack={() => {
            tell('tax_deduction_goback_confirmation');
            close();
          }}
          proceed={() => {
            if (!isInRange(amount, limits)) return;
            tell('tax_deduction_proceed_confirmation');
            close();
            withdraw();
          }}
        />
      )}
      {isDone && (
        <SuccessOverlay title="Withdraw Success." description="Party kab dega bhai 🤑 🥳" />
      )}
    </View>
  );
}

interface NotEnoughProps {
  available: number;
  min: number;
  onPlay: () => void;
}

const NotEnough = ({ available, min, onPlay }: NotEnoughProps) => (
  <View style={styles.page}>
    <View style={styles.empty}>
      <TextView opacity={0.8}>Withdrawable amount :</TextView>
      <TextView smallBold fontSize={36} style={styles.green}>{`₹${available}`}</TextView>
      <Image
        source={require('../../../imagesv2/wallet/not_enough_balance.svg')}
        contentFit="contain"
        style={styles.picture}
      />
      <TextView h2>Not enough Balance</TextView>
      <TextView align="center" opacity={0.8} lineHeight={20}>
        {'You need minimum '}
        <TextView smallBold>{`₹${min}`}</TextView>
        {' to\nwithdraw your winnings'}
      </TextView>
    </View>
    <View style={styles.footer}>
      <Button primary borderRadius={25} onPress={onPlay}>
        <TextView btnLight>PLAY MORE TO WIN</TextView>
      </Button>
    </View>
  </View>
);

const PendingBanner = ({ onPress }: { onPress: () => void }) => (
  <View style={[styles.notice, styles.banner]}>
    <TextView smallBold style={styles.dark}>
      Withdrawal already in progress
    </TextView>
    <TextView extraSmall lineHeight={16} style={styles.dark}>
      Please wait for the previous withdrawal to complete to initiate a new transaction
    </TextView>
    <Button tertiary sm width={140} borderRadius={25} onPress={onPress}>
      <TextView btnDark fontSize={14}>
        SEE DETAILS
      </TextView>
    </Button>
  </View>
);

const styles = StyleSheet.create({
  page: { flex: 1 },
  content: { gap: 12, padding: 16 },
  faint: { opacity: 0.4 },
  notice: { gap: 8, padding: 12, borderRadius: 8, backgroundColor: palette.yellow },
  banner: { margin: 16 },
  dark: { color: '#07003D' },
  green: { color: palette.secondary },
  footer: {
    paddingVertical: 12,
    paddingHorizontal: 16,
    borderTopWidth: StyleSheet.hairlineWidth,
    borderTopColor: 'rgba(255, 255, 255, 0.12)',
  },
  empty: { flex: 1, alignItems: 'center', justifyContent: 'center', gap: 12, padding: 16 },
  picture: { width: 200, height: 180 },
});
