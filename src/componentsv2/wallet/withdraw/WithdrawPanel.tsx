import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSelector } from 'react-redux';

import { actions } from '../../../api';
import { withdrawing } from '../../../api/money';
import { showWithdrawalSuccess } from '../../../api/payoutList';
import { callAllEvents } from '../../../core/analytics';
import { formatIndianCurrency } from '../../../core/currency';
import { isInRange, payoutLimits } from '../../../core/payoutLimits';
import { type RootState, store } from '../../../core/store';
import { emptyBalance } from '../../../core/store/userReducer';
import { emptyAccount } from '../../../core/store/withdrawReducer';
import { taxDeduction } from '../../../core/taxBreakup';
import type { Navigation } from '../../../shell/NavigationService';
import { Button } from '../../../ui/Button';
import { footerStyle } from '../../../ui/footerStyle';
import { Loader } from '../../../ui/Loader';
import { StillChecking } from '../../../ui/LoadingText';
import { Scroll } from '../../../ui/Scroll';
import { Sheet } from '../../../ui/Sheet';
import { TextView } from '../../../ui/TextView';
import { useIsInProgress } from '../../../ui/useIsInProgress';
import { usePending } from '../../../ui/usePending';
import { useLoad } from '../../../ui/useLoad';
import { useWaitWithTimeout } from '../../../ui/useWaitWithTimeout';
import { NumericKeypad } from '../keypad/NumericKeypad';
import { SuccessOverlay } from '../overlays/SuccessOverlay';
import { TdsBreakupSheet } from '../tax/TdsBreakupSheet';
import { taxPolicy } from '../webPages';
import { AddBankForm } from './AddBankForm';
import { AddUpiForm } from './AddUpiForm';
import { AmountCard } from './AmountCard';
import { NotEnoughBalance } from './NotEnoughBalance';
import { PayoutAccounts } from './PayoutAccounts';
import { PendingBanner, PendingHint } from './PendingNotices';
import { TdsConfirmModal } from './TdsConfirmModal';
import { UnknownBalance } from './UnknownBalance';
import { UpiOtpSheet } from './UpiOtpSheet';
import { type AccountKind, bankLabel, bankRefusal, getDefaultAccountKind } from './withdrawal';
import { WithdrawalGate } from './WithdrawalGate';

interface WithdrawPanelProps {
  navigation: Navigation;
  showKeyboard: boolean;
  setShowKeyboard: (isShown: boolean) => void;
  /** True while an account is being unlinked. */
  isUnlinking: boolean;
  /** Called when the success overlay has closed. */
  onCelebrationEnd: () => void;
}

type OpenModal = 'upi' | 'bank' | 'verifyOtp' | 'tax' | 'confirm';

const MAX_DIGITS = 5;
const SUCCESS_OVERLAY_MS = 3000;

export function WithdrawPanel(props: WithdrawPanelProps) {
  const { navigation, showKeyboard, setShowKeyboard } = props;
  const user = useSelector((state: RootState) => state.userReducer.userData);
  const wallet = useSelector((state: RootState) => state.userReducer.walletBalance);
  const hasProfile = useSelector((state: RootState) => state.userReducer.userProfileLoaded);
  const isWalletLoaded = useSelector((state: RootState) => state.userReducer.walletInfoLoaded);
  const list = useSelector((state: RootState) => state.withdrawReducer.paymentList);
  const { upi, bank, tds_info: tdsInfo = {}, withdrawalPending: isPending } = list;
  const [isLoaded, setLoaded] = useState(false);
  const [hasInfoFailed, setInfoFailed] = useState(false);
  const [amount, setAmount] = useState('');
  const [hasTyped, setTyped] = useState(false);
  const [picked, setPicked] = useState<{ kind: AccountKind; accountIds: string }>();
  const [justLinked, setJustLinked] = useState<AccountKind>();
  const [modal, setModal] = useState<OpenModal>();
  const [isSuccessShown, setSuccessShown] = useState(false);
  const [isGatePassed, setGatePassed] = useState<boolean>();
  const checkGate = useRef<() => void>(null);
  const limits = payoutLimits(wallet, user);

  const loadAccounts = () => actions.fetchPaymentList().finally(() => setLoaded(true));
  const loadInfo = async () => {
    const isInfoLoaded = await actions.getWithdrawInfo();
    setInfoFailed(!isInfoLoaded);
    return isInfoLoaded;
  };
  const load = () => Promise.all([loadInfo(), loadAccounts()]);
  const [isReloading, reload] = usePending(load);
  // Winnings and payouts change the available amount, and also the tax.
  useLoad([loadInfo, loadAccounts], { deps: [limits.available] });
  // The profile contains the minimum withdrawal. After the timeout, the default is used.
  const isMinimumLoading = useWaitWithTimeout(!hasProfile && !hasInfoFailed);

  const endCelebration = useEffectEvent(() => {
    setSuccessShown(false);
    props.onCelebrationEnd();
  });
  useEffect(() => {
    if (!isSuccessShown) return;
    const timer = setTimeout(() => endCelebration(), SUCCESS_OVERLAY_MS);
    return () => clearTimeout(timer);
  }, [isSuccessShown]);

  const isTaxed = !!amount && (tdsInfo.net_winnings ?? 0) > 0;
  const deduction = amount ? taxDeduction(Number(amount), tdsInfo) : 0;
  // If the linked accounts change, the default account is selected again.
  const accountIds = `${upi.beneId} ${bank.beneId}`;
  const target = picked?.accountIds === accountIds ? picked.kind : getDefaultAccountKind(upi, bank);

  const log = (event: string) => callAllEvents(event, user.id);
  const open = (next: OpenModal) => {
    setShowKeyboard(false);
    setModal(next);
  };
  const close = () => setModal(undefined);
  /** A late response must not close a modal that the user has opened since then. */
  const closeIfOpen = (ended: OpenModal) => setModal((now) => (now === ended ? undefined : now));

  const type = (text: string) => {
    if (text.length > MAX_DIGITS) return;
    setAmount(text);
    setTyped(true);
  };

  const isWithdrawing = useIsInProgress(withdrawing, () => {
    setSuccessShown(true);
    setAmount('');
    setTyped(false);
    setShowKeyboard(false);
  });
  const continueWithdrawal = () => {
    setGatePassed(true);
    if (isTaxed) open('confirm');
    else void withdraw();
  };
  const startWithdrawal = () => {
    // The button can still be pressed while it shows its spinner.
    if (isWithdrawing) return;
    if (isGatePassed) continueWithdrawal();
    else checkGate.current?.();
  };
  const withdraw = async () => {
    const account = target === 'bank' ? bank : upi;
    if (!target || account.beneId === undefined || !isInRange(amount, limits)) return;
    actions.hideErrorMessage();
    await actions.verifyWithdrawOtpAsync(
      {
        beneId: account.beneId,
        withdrawalType: target,
        amount,
        deduction,
        otp: '',
        userId: user.id,
        navigation,
      },
      () => showWithdrawalSuccess(store.dispatch),
    );
    // After a refusal, the balance or the accounts may be outdated.
    void load();
  };

  const showPolicy = () => navigation.navigate('StaticWebView', taxPolicy);
  const explainTax = () => {
    if (isTaxed) {
      log('tax_deduction_how_pressed');
      open('tax');
    } else {
      log('tax_deduction_check_policy');
      showPolicy();
    }
  };

  const isBalanceUnknown = wallet === emptyBalance;
  const isLoading = isMinimumLoading || (isBalanceUnknown && (!isWalletLoaded || isReloading));
  if (!isLoaded || props.isUnlinking || isLoading) return <Loader description="Loading..." />;
  if (isBalanceUnknown) return <UnknownBalance contentName="your balance" onRetry={reload} />;
  if (bank === emptyAccount) {
    if (isReloading) return <Loader description="Loading..." />;
    return <UnknownBalance contentName="your accounts" onRetry={reload} />;
  }
  const hasEnough = limits.available >= limits.min;
  // A user who opened the screen with too little money has skipped the identity checks.
  if (isGatePassed === undefined) setGatePassed(hasEnough);
  if (!hasEnough && !isSuccessShown) {
    const playMore = () => {
      navigation.popToTop();
      navigation.navigate('MatchesList');
    };
    return <NotEnoughBalance limits={limits} onPlay={playMore} />;
  }

  const canWithdraw = !isPending && (bank.is_active || !!upi.beneId);
  return (
    <View style={styles.page}>
      {/* Shrinks before the keypad does. */}
      <View style={styles.page}>
        <Scroll contentContainerStyle={[styles.content, isPending && styles.faint]}>
          {list.withdrawalPendingCount === 1 && <PendingHint />}
          <AmountCard
            {...{ amount, limits }}
            hasError={hasTyped && !isInRange(amount, limits)}
            isActive={showKeyboard}
            disabled={isPending}
            onPress={() => setShowKeyboard(true)}
            tax={isTaxed ? deduction : undefined}
            onTaxPress={explainTax}
          />
          <PayoutAccounts
            accounts={{ upi, bank }}
            refusal={bankRefusal(bank, user)}
            {...{ target, justLinked }}
            disabled={isPending}
            onPick={(kind) => setPicked({ kind, accountIds })}
            onAdd={(kind) => {
              log(kind === 'upi' ? 'add_upi_id' : 'add_bank_account');
              open(kind);
            }}
            onCelebrationEnd={() => setJustLinked(undefined)}
          />
        </Scroll>
      </View>

      {canWithdraw && (
        <View style={footerStyle}>
          {/* On small phones, the keypad covers the accounts. */}
          {showKeyboard && target && (
            <TextView extraSmall truncate align="center" mb={8}>
              {`To ${target === 'bank' ? bankLabel(bank) : (upi.account_number ?? 'your UPI ID')}`}
            </TextView>
          )}
          {isWithdrawing && <StillChecking mb={8} />}
          <Button
            primary
            enablethrottle
            loading={isWithdrawing}
            disabled={!target || !isInRange(amount, limits)}
            label={
              amount
                ? `WITHDRAW ${formatIndianCurrency(Number(amount) - deduction, true)}`
                : 'WITHDRAW'
            }
            onPress={startWithdrawal}
          />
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

      <Sheet isOpen={modal === 'upi' || modal === 'bank'} onClose={close} noOutsideTap>
        {modal === 'upi' && <AddUpiForm onConfirmed={() => setModal('verifyOtp')} />}
        {modal === 'bank' && (
          <AddBankForm
            onCloseSheet={() => closeIfOpen('bank')}
            startAddAccountAnimation={setJustLinked}
          />
        )}
      </Sheet>
      {modal === 'verifyOtp' && (
        <UpiOtpSheet
          mobileNumber={user.mobile_number}
          onCloseSheet={() => closeIfOpen('verifyOtp')}
          startAddAccountAnimation={setJustLinked}
        />
      )}
      <TdsBreakupSheet
        isOpen={modal === 'tax'}
        onClose={close}
        tdsInfo={tdsInfo}
        amount={Number(amount)}
        withdrawableAmount={limits.available}
        confirmAction={() => {
          log('tax_deduction_got_it_pressed');
          close();
        }}
        knowMore={() => {
          log('tax_deduction_know_more');
          showPolicy();
        }}
      />
      {modal === 'confirm' && (
        <TdsConfirmModal
          {...{ amount, deduction }}
          goBack={() => {
            log('tax_deduction_goback_confirmation');
            close();
          }}
          proceed={() => {
            if (!isInRange(amount, limits)) return;
            log('tax_deduction_proceed_confirmation');
            close();
            void withdraw();
          }}
        />
      )}
      <WithdrawalGate ref={checkGate} navigation={navigation} onPassed={continueWithdrawal} />
      {isSuccessShown && (
        <SuccessOverlay title="Withdraw Success." description="Party kab dega bhai 🤑 🥳" />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1 },
  content: { gap: 12, padding: 16 },
  faint: { opacity: 0.4 },
});
