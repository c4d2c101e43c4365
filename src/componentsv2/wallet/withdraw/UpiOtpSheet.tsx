import { useEffect, useEffectEvent, useState } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';

import { actions } from '../../../api';
import { store } from '../../../core/store';
import { LottieLoader } from '../../../ui/animations/LottieLoader';
import { codeIn, emptyCells } from '../../../ui/forms/codeCells';
import { startSmsReader } from '../../../ui/forms/smsReader';
import { useAfterRender } from '../../../ui/hooks/useAfterRender';
import { useCountdown } from '../../../ui/hooks/useCountdown';
import { useHasLittleHeight } from '../../../ui/hooks/useHasLittleHeight';
import { useInsets } from '../../../ui/hooks/useInsets';
import { useSubmit } from '../../../ui/hooks/usePending';
import { AlertModal } from '../../../ui/overlays/AlertModal';
import { ScreenModal } from '../../../ui/overlays/ScreenModal';
import { TextView } from '../../../ui/TextView';
import { palette } from '../../../ui/theme/palette';
import { NumericKeypad } from '../keypad/NumericKeypad';
import { AccountVerifyStatus } from './AccountVerifyStatus';
import { codeAnimation } from './codeAnimation';

interface UpiOtpSheetProps {
  mobileNumber?: string;
  onCloseSheet: () => void;
  startAddAccountAnimation: (kind: 'upi') => void;
}

const RESEND_DELAY = 30;

/** Adds the confirmed UPI ID as soon as the user has entered the OTP. */
export function UpiOtpSheet(props: UpiOtpSheetProps) {
  const { mobileNumber = '', onCloseSheet, startAddAccountAnimation } = props;
  const [code, setCode] = useState('');
  const [isLeaving, setLeaving] = useState(false);
  const [countdown, restart] = useCountdown(RESEND_DELAY);
  const { top, bottom } = useInsets();
  const isLow = useHasLittleHeight();

  const [isLinking, link] = useSubmit(async () => {
    const { upiId } = store.getState().withdrawReducer.initiateUPIVerification;
    if (!(await actions.addUpiWithdrawAccountAsync(upiId, code))) return setCode('');
    startAddAccountAnimation('upi');
    setTimeout(onCloseSheet, 100);
  });
  const submit = useEffectEvent(() => link());
  useEffect(() => {
    if (code.length === emptyCells.length) submit();
  }, [code]);
  useEffect(() => startSmsReader((text) => setCode((typed) => codeIn(text) ?? typed)), []);

  const resend = useAfterRender(() => {
    if (countdown > 0) return;
    restart();
    void actions.initiateUpiVerification();
  });
  return (
    <ScreenModal onBack={() => setLeaving(!isLeaving)}>
      <Pressable
        accessibilityRole="button"
        accessibilityLabel="Leave"
        onPress={() => setLeaving(true)}
        style={[styles.veil, { minHeight: top }]}
      />
      <View style={[styles.sheet, { paddingBottom: bottom }]}>
        {isLinking ? (
          <AccountVerifyStatus addAccount />
        ) : (
          <View style={[styles.page, isLow && styles.lowPage]}>
            {!isLow && (
              <View style={styles.picture}>
                <LottieLoader source={codeAnimation} loop />
              </View>
            )}
            <TextView h2 align="center" accessibilityRole="header">
              Please enter OTP to add UPI ID
            </TextView>
            <TextView opacity={0.6}>{`We sent an OTP to +91${mobileNumber}`}</TextView>
            <View accessible accessibilityLabel={`Code, ${code || 'empty'}`} style={styles.cells}>
              {emptyCells.map((_, place) => (
                <View key={place} style={[styles.cell, place === code.length && styles.next]}>
                  <TextView h2>{code[place]}</TextView>
                </View>
              ))}
            </View>
            <Pressable
              accessibilityRole="button"
              disabled={countdown > 0}
              onPress={resend}
              style={styles.resend}
            >
              <TextView smallBold opacity={countdown > 0 ? 0.4 : 1}>
                Resend
              </TextView>
              {countdown > 0 && <TextView small>{countdown}</TextView>}
            </Pressable>
          </View>
        )}
        {!isLinking && (
          <NumericKeypad
            hideDoubleZeros
            textInput={code}
            setTextInput={(text) => text.length <= emptyCells.length && setCode(text)}
          />
        )}
      </View>
      {isLeaving && (
        <AlertModal
          alertModalText="Are you sure you want to Go Back?"
          cancelText="NO"
          confirmText="YES"
          cancelAction={() => setLeaving(false)}
          confirmAction={onCloseSheet}
        />
      )}
    </ScreenModal>
  );
}

const styles = StyleSheet.create({
  veil: { flex: 1, backgroundColor: 'rgba(0, 0, 0, 0.4)' },
  sheet: {
    flexShrink: 1,
    overflow: 'hidden',
    borderTopLeftRadius: 16,
    borderTopRightRadius: 16,
    backgroundColor: '#25293D',
  },
  page: { alignItems: 'center', gap: 8, padding: 16 },
  // Leaves room for the keypad.
  lowPage: { gap: 4, paddingVertical: 8 },
  picture: { width: 130, height: 130 },
  cells: { flexDirection: 'row', gap: 10, marginTop: 8 },
  cell: {
    width: 48,
    height: 48,
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 1,
    borderColor: 'transparent',
    borderRadius: 5,
    backgroundColor: 'rgba(255, 255, 255, 0.2)',
  },
  next: { borderColor: palette.secondary },
  resend: { minHeight: 44, flexDirection: 'row', alignItems: 'center', gap: 8 },
});
