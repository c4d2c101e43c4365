import { Image } from 'expo-image';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSelector } from 'react-redux';

import { actions } from '../../../api';
import { verifyUpi } from '../../../api/verifyUpi';
import * as t from '../../../core/actionTypes';
import { callAllEvents } from '../../../core/analytics';
import { type RootState, store } from '../../../core/store';
import { validateUPI } from '../../../core/validation/validators';
import { Button } from '../../../ui/Button';
import { InputBox } from '../../../ui/forms/InputBox';
import { useIfFocused } from '../../../ui/hooks/useIfFocused';
import { usePending } from '../../../ui/hooks/usePending';
import { useUnsavedChangesGuard } from '../../../ui/hooks/useUnsavedChangesGuard';
import { UnsavedAlert } from '../../../ui/overlays/UnsavedAlert';
import { TextView } from '../../../ui/TextView';
import { AccountVerifyStatus } from './AccountVerifyStatus';

const TICK_DURATION = 2000;

/** Verifies a UPI ID, then lets the user confirm it. */
export function AddUpiForm({ onConfirmed }: { onConfirmed: () => void }) {
  const verified = useSelector((state: RootState) => state.withdrawReducer.verifyOtpData);
  const isAdding = useSelector(
    (state: RootState) => state.withdrawReducer.addWithdrawAccount.start,
  );
  const userId = useSelector((state: RootState) => state.userReducer.userData.id);
  const [upiId, setUpiId] = useState(verified.upiId);
  const [error, setError] = useState('');
  const [isTickShown, setTickShown] = useState(false);
  const [ifFocused] = useIfFocused(upiId);

  const handleChange = (text: string) => {
    setUpiId(text);
    if (!text) setError('UPI ID field is empty');
    else setError(validateUPI(text) ? '' : 'Enter a valid UPI ID');
  };
  const [isChecking, verify] = usePending(async () => {
    const response = await verifyUpi(upiId.trim());
    callAllEvents('upi_id_continue', userId, { upiId });
    ifFocused(() => {
      if (!response.success) return setError(response.message);
      callAllEvents('upi_id_verified', userId);
      setTickShown(true);
      setTimeout(() => {
        setTickShown(false);
        setUpiId(response.data.vpa);
        actions.verifyOtpDataAction(true, response.data.name_at_bank, response.data.vpa);
      }, TICK_DURATION);
    })();
  });

  const isBusy = isChecking || isAdding || isTickShown;
  const guard = useUnsavedChangesGuard(!isBusy && !verified.success && upiId !== '');
  if (isBusy) {
    return <AccountVerifyStatus addAccount={isAdding} showSuccessTick={isTickShown} />;
  }
  if (verified.success) {
    const edit = () => {
      callAllEvents('upi_id_edit', userId);
      actions.verifyOtpDataAction(false, '', '');
    };
    const confirm = () => {
      callAllEvents('upi_id_confirm', userId, { upiId: verified.upiId });
      store.dispatch({ type: t.INITIATE_UPI_VERIFICATION, payload: { upi: verified.upiId } });
      void actions.initiateUpiVerification();
      onConfirmed();
    };
    return (
      <View style={styles.form}>
        <FormTitle title="UPI ID Confirmation" line="Please check and confirm your UPI ID" />
        <View style={styles.box}>
          <TextView>
            {'Name : '}
            <TextView smallBold>{verified.nameAtBank}</TextView>
          </TextView>
          <TextView>
            {'UPI ID : '}
            <TextView smallBold>{verified.upiId}</TextView>
          </TextView>
        </View>
        <TextView extraSmall opacity={0.8} lineHeight={16}>
          By adding the above UPI ID, you are confirming that it belongs to you
        </TextView>
        <View style={styles.buttons}>
          <Button
            quaternary
            borderRadius={4}
            width="40%"
            style={styles.narrow}
            label="Edit UPI ID"
            fontSize={14}
            onPress={edit}
          />
          <Button
            primary
            borderRadius={4}
            width="57%"
            label="Add UPI ID"
            fontSize={14}
            onPress={confirm}
          />
        </View>
      </View>
    );
  }
  return (
    <View style={styles.form}>
      <FormTitle title="Add UPI ID" line="Phonepe, Google Pay, BHIM, Paytm & more" />
      <InputBox
        name="upi"
        label="Enter your UPI ID"
        value={upiId}
        autoFocus
        keyboardType="email-address"
        onChange={handleChange}
        showValidationError={!!error}
        validationError={error}
        onSubmitEditing={() => upiId && !error && verify()}
      />
      <Button
        primary
        borderRadius={4}
        disabled={!upiId || !!error}
        label="CONTINUE"
        onPress={verify}
      />
      <UnsavedAlert guard={guard} />
    </View>
  );
}

const FormTitle = ({ title, line }: { title: string; line: string }) => (
  <View style={styles.title}>
    <Image source={require('../../../imagesv2/wallet/upi.svg')} style={styles.picture} />
    <View style={styles.texts}>
      <TextView h3 accessibilityRole="header">
        {title}
      </TextView>
      <TextView extraSmall opacity={0.8}>
        {line}
      </TextView>
    </View>
  </View>
);

const styles = StyleSheet.create({
  form: { gap: 16, padding: 16 },
  title: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  picture: { width: 36, height: 36 },
  texts: { flex: 1, gap: 2 },
  box: { gap: 8, padding: 12, borderRadius: 8, backgroundColor: 'rgba(77, 84, 102, 0.3)' },
  narrow: { paddingHorizontal: 8 },
  buttons: { flexDirection: 'row', justifyContent: 'space-between' },
});
