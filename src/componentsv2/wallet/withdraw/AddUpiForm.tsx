import { Image } from 'expo-image';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSelector } from 'react-redux';

import { actions } from '../../../api';
import { verifyUpi } from '../../../api/verifyUpi';
import * as t from '../../../core/actionTypes';
import { callAllEvents } from '../../../core/analytics';
import { type RootState, store } from '../../../core/store';
import { validateUPI } from '../../../core/validators';
import { Button } from '../../../ui/Button';
import { InputBox } from '../../../ui/InputBox';
import { TextView } from '../../../ui/TextView';
import { UnsavedAlert } from '../../../ui/UnsavedAlert';
import { useIfFocused } from '../../../ui/useIfFocused';
import { usePending } from '../../../ui/usePending';
import { useUnsavedChangesGuard } from '../../../ui/useUnsavedChangesGuard';
import { AccountVerifyStatus } from './AccountVerifyStatus';

/** Until the user has seen the tick. */
const SEEN = 2000;

/** Links a UPI address: checked with the bank, then confirmed by the user. */
export function AddUpiForm({ onConfirmed }: { onConfirmed: () => void }) {
  const checked = useSelector((state: RootState) => state.withdrawReducer.verifyOtpData);
  const isAdding = useSelector(
    (state: RootState) => state.withdrawReducer.addWithdrawAccount.start,
  );
  const userId = useSelector((state: RootState) => state.userReducer.userData.id);
  const [upiId, setUpiId] = useState(checked.upiId);
  const [mistake, setMistake] = useState('');
  const [isTicked, setTicked] = useState(false);
  const [ifFocused] = useIfFocused(upiId);

  const type = (text: string) => {
    setUpiId(text);
    if (!text) setMistake('UPI ID field is empty');
    else setMistake(validateUPI(text) ? '' : 'Enter a valid UPI ID');
  };
  const [isChecking, check] = usePending(async () => {
    const response = await verifyUpi(upiId.trim());
    callAllEvents('upi_id_continue', userId, { upiId });
    ifFocused(() => {
      if (!response.success) return setMistake(response.message);
      callAllEvents('upi_id_verified', userId);
      setTicked(true);
      setTimeout(() => {
        setTicked(false);
        setUpiId(response.data.vpa);
        actions.verifyOtpDataAction(true, response.data.name_at_bank, response.data.vpa);
      }, SEEN);
    })();
  });

  const isBusy = isChecking || isAdding || isTicked;
  const guard = useUnsavedChangesGuard(!isBusy && !checked.success && upiId !== '');
  if (isBusy) {
    return <AccountVerifyStatus addAccount={isAdding} showSuccessTick={isTicked} />;
  }
  if (checked.success) {
    const edit = () => {
      callAllEvents('upi_id_edit', userId);
      actions.verifyOtpDataAction(false, '', '');
    };
    const confirm = () => {
      callAllEvents('upi_id_confirm', userId, { upiId: checked.upiId });
      store.dispatch({ type: t.INITIATE_UPI_VERIFICATION, payload: { upi: checked.upiId } });
      void actions.initiateUpiVerification();
      onConfirmed();
    };
    return (
      <View style={styles.form}>
        <FormTitle title="UPI ID Confirmation" line="Please check and confirm your UPI ID" />
        <View style={styles.box}>
          <TextView>
            {'Name : '}
            <TextView smallBold>{checked.nameAtBank}</TextView>
          </TextView>
          <TextView>
            {'UPI ID : '}
            <TextView smallBold>{checked.upiId}</TextView>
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
        onChange={type}
        showValidationError={!!mistake}
        validationError={mistake}
        onSubmitEditing={() => upiId && !mistake && check()}
      />
      <Button
        primary
        borderRadius={4}
        disabled={!upiId || !!mistake}
        label="CONTINUE"
        onPress={check}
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
