import { useRef, useState } from 'react';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { useSelector } from 'react-redux';

import { actions } from '../../../api';
import { withdrawing } from '../../../api/payments/moneyOperations';
import { showWithdrawalSuccess } from '../../../api/payments/payoutList';
import { callAllEvents } from '../../../core/analytics';
import { formatIndianCurrency } from '../../../core/format/currency';
import { isInRange, payoutLimits } from '../../../core/money/payoutLimits';
import { taxDeduction } from '../../../core/money/taxBreakup';
import { type RootState, store } from '../../../core/store';
import type { Navigation } from '../../../shell/NavigationService';
import { Button } from '../../../ui/Button';
import { useIsInProgress } from '../../../ui/hooks/useIsInProgress';
import { Scroll } from '../../../ui/layout/Scroll';
import { Loader } from '../../../ui/Loader';
import { StillChecking } from '../../../ui/LoadingText';
import { TextView } from '../../../ui/TextView';
import { footerStyle } from '../../../ui/theme/footerStyle';
import { palette } from '../../../ui/theme/palette';
import { NumericKeypad } from '../keypad/NumericKeypad';
import { SuccessOverlay } from '../overlays/SuccessOverlay';
import { AmountCard } from './AmountCard';
import { NotEnoughBalance } from './NotEnoughBalance';
import { PayoutAccounts } from './PayoutAccounts';
import { PendingBanner, PendingHint } from './PendingNotices';
import { TaxNote } from './TaxNote';
import { TdsConfirmModal } from './TdsConfirmModal';
import { UnknownBalance } from './UnknownBalance';
import { useWithdrawInfo } from './useWithdrawInfo';
import { type AccountKind, bankLabel, getDefaultAccountKind } from './withdrawal';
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

const MAX_DIGITS = 5;

export function WithdrawPanel(props: WithdrawPanelProps) {
  const { navigation, showKeyboard, setShowKeyboard } = props;
  const isLow = useWindowDimensions().height < 640;
  const user = useSelector((state: RootState) => state.userReducer.userData);
  const wallet = useSelector((state: RootState) => state.userReducer.walletBalance);
  const list = useSelector((state: RootState) => state.withdrawReducer.paymentList);
  const { upi, bank, tds_info: tdsInfo = {}, withdrawalPending: isPending } = list;
  const limits = payoutLimits(wallet, user);
  const info = useWithdrawInfo(limits.available);

  /** Undefined until the user types an amount. */
  const [typed, setTyped] = useState<string>();
  const [picked, setPicked] = useState<{ kind: AccountKind; accountIds: string }>();
  const [isConfirming, setConfirming] = useState(false);
  const [isSuccessShown, setSuccessShown] = useState(false);
  const [isGatePassed, setGatePassed] = useState<boolean>();
  const checkGate = useRef<() => void>(null);

  const amount = typed ?? '';
  const isValid = isInRange(amount, limits);
  const error =
    typed !== undefined && !isValid
      ? `Enter min ₹${limits.min} to max ${formatIndianCurrency(limits.max, true)}`
      : undefined;
  const isTaxed = !!amount && (tdsInfo.net_winnings ?? 0) > 0;
  const deduction = amount ? taxDeduction(Number(amount), tdsInfo) : 0;
  // If the linked accounts change, the default account is selected again.
  const accountIds = `${upi.beneId} ${bank.beneId}`;
  const target = picked?.accountIds === accountIds ? picked.kind : getDefaultAccountKind(upi, bank);

  const isWithdrawing = useIsInProgress(withdrawing, () => {
    setSuccessShown(true);
    setTyped(undefined);
    setShowKeyboard(false);
  });
  // The steps of a withdrawal: the identity checks, the tax, the request.
  const startWithdrawal = () => {
    // The button can still be pressed while it shows its spinner.
    if (isWithdrawing) return;
    if (isGatePassed) confirmTax();
    else checkGate.current?.();
  };
  const passGate = () => {
    setGatePassed(true);
    confirmTax();
  };
  const confirmTax = () => {
    if (!isTaxed) return void withdraw();
    setShowKeyboard(false);
    setConfirming(true);
  };
  const withdraw = async () => {
    const account = target === 'bank' ? bank : upi;
    if (!target || account.beneId === undefined || !isValid) return;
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
    void info.load();
  };

  if (info.isLoading || props.isUnlinking) return <Loader description="Loading..." />;
  if (info.missing) return <UnknownBalance contentName={info.missing} onRetry={info.reload} />;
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

  const footerError = isLow ? error : undefined;
  const footerAmount = isLow && amount ? formatIndianCurrency(amount, true) : undefined;
  const accountLabel = target === 'bank' ? bankLabel(bank) : (upi.account_number ?? 'your UPI ID');
  const canWithdraw = !isPending && (bank.is_active || !!upi.beneId);
  return (
    <View style={styles.page}>
      {/* Shrinks before the keypad does. */}
      <View style={styles.page}>
        <Scroll contentContainerStyle={[styles.content, isPending && styles.faint]}>
          {list.withdrawalPendingCount === 1 && <PendingHint />}
          <AmountCard
            {...{ amount, limits, error }}
            isActive={showKeyboard}
            disabled={isPending}
            onPress={() => setShowKeyboard(true)}
          >
            <TaxNote
              amount={Number(amount)}
              tax={isTaxed ? deduction : undefined}
              {...{ tdsInfo, navigation }}
              available={limits.available}
              userId={user.id}
              onOpen={() => setShowKeyboard(false)}
            />
          </AmountCard>
          <PayoutAccounts
            accounts={{ upi, bank }}
            {...{ user, target }}
            disabled={isPending}
            onPick={(kind) => setPicked({ kind, accountIds })}
            onAdd={() => setShowKeyboard(false)}
          />
        </Scroll>
      </View>

      {canWithdraw && (
        <View style={footerStyle}>
          {/* On small phones, the keypad covers the accounts, and in low windows also the amount. */}
          {showKeyboard && target && (
            <TextView extraSmall truncate align="center" mb={8} style={footerError && styles.red}>
              {footerError ??
                (footerAmount ? `${footerAmount} to ${accountLabel}` : `To ${accountLabel}`)}
            </TextView>
          )}
          {isWithdrawing && <StillChecking mb={8} />}
          <Button
            primary
            enablethrottle
            loading={isWithdrawing}
            disabled={!target || !isValid}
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
        <NumericKeypad
          ignoreLeadingZeroes
          textInput={amount}
          setTextInput={(text) => text.length <= MAX_DIGITS && setTyped(text)}
        />
      )}
      {isPending && list.withdrawalPendingCount === 2 && (
        <PendingBanner transaction={list.pendingTransactionDetails} navigation={navigation} />
      )}

      {isConfirming && (
        <TdsConfirmModal
          {...{ amount, deduction }}
          goBack={() => {
            callAllEvents('tax_deduction_goback_confirmation', user.id);
            setConfirming(false);
          }}
          proceed={() => {
            if (!isValid) return;
            callAllEvents('tax_deduction_proceed_confirmation', user.id);
            setConfirming(false);
            void withdraw();
          }}
        />
      )}
      <WithdrawalGate ref={checkGate} navigation={navigation} onPassed={passGate} />
      {isSuccessShown && (
        <SuccessOverlay
          title="Withdraw Success."
          description="Party kab dega bhai 🤑 🥳"
          onEnd={() => {
            setSuccessShown(false);
            props.onCelebrationEnd();
          }}
        />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1 },
  content: { gap: 12, padding: 16 },
  faint: { opacity: 0.4 },
  red: { color: palette.red },
});
