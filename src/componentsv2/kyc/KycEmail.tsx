import { useState } from 'react';
import { useSelector } from 'react-redux';

import type { RootState } from '../../core/store';
import type { Routes } from '../../shell/NavigationService';
import type { AppScreenProps } from '../../shell/wrappers';
import { HelpButton } from '../../ui/HelpButton';
import { Screen } from '../../ui/Screen';
import { UnsavedAlert } from '../../ui/UnsavedAlert';
import { useUnsavedChangesGuard } from '../../ui/useUnsavedChangesGuard';
import { useWhenFocused } from '../../ui/useWhenFocused';
import { AddressProofForm } from './proofs/AddressProofForm';
import { BankProofForm } from './proofs/BankProofForm';
import { EmailProofForm } from './proofs/EmailProofForm';
import { BankFaqModal, PanFaqModal } from './proofs/FaqModal';
import { PanProofForm } from './proofs/PanProofForm';
import {
  aadhaarFieldsOf,
  bankFieldsOf,
  emailFieldsOf,
  panFieldsOf,
  SAVED,
  storedPhoto,
} from './proofs/records';
import { useFormDraft } from './proofs/useFormDraft';

const titles: Record<string, string> = {
  email: 'Email Verification',
  pan: 'Pan Proof Verification',
  bank: 'Bank Proof Verification',
};

/** Collects one proof. What was typed or photographed stays while the user looks elsewhere. */
export function KycEmail(props: AppScreenProps<Routes['KycEmail']>) {
  const { navigation, actions, userReducer } = props;
  const { userData, restrictedStates } = userReducer;
  const { action_type: proof = '' } = navigation.state.params ?? {};
  const account = useSelector((state: RootState) => state.withdrawReducer.paymentList.bank);
  const [cover, setCover] = useState<'faq'>();
  const [email, setEmail, hasEmail] = useFormDraft(emailFieldsOf(userData));
  const [pan, setPan, hasPan] = useFormDraft(panFieldsOf(userData));
  const [panPhoto, setPanPhoto, hasPanPhoto] = useFormDraft(storedPhoto(userData.pan_picture));
  const [bank, setBank, hasBank] = useFormDraft(bankFieldsOf(userData, account));
  const [aadhaar, setAadhaar, hasAadhaar] = useFormDraft(aadhaarFieldsOf(userData));
  const [front, setFront, hasFront] = useFormDraft(storedPhoto(userData.address_photo_front));
  const [back, setBack, hasBack] = useFormDraft(storedPhoto(userData.address_photo_back));
  const isEdited =
    hasEmail || hasPan || hasPanPhoto || hasBank || hasAadhaar || hasFront || hasBack;
  const guard = useUnsavedChangesGuard(isEdited);

  const whenFocused = useWhenFocused();
  const changeStatus = (status: number) => {
    if (status === SAVED) whenFocused(navigation.goBack);
  };
  const close = () => setCover(undefined);
  const common = { userId: userData.id, actions };
  const { restricted_states: barred } = restrictedStates;
  const { pan_status, pan_description, beneficiary_status, beneficiary_description } = userData;
  const { aadhar_status } = userData;
  const hasFaq = proof === 'pan' || proof === 'bank';

  return (
    <Screen
      title={titles[proof] ?? 'Address Proof Verification'}
      onBack={guard.goBack}
      right={<HelpButton onPress={hasFaq ? () => setCover('faq') : undefined} />}
    >
      {proof === 'email' && (
        <EmailProofForm
          {...common}
          formDataEmail={email}
          setFormDataEmail={setEmail}
          changeStatusEmail={changeStatus}
        />
      )}
      {proof === 'pan' && (
        <PanProofForm
          {...common}
          isEditable={pan_status !== 'Verified'}
          refusal={pan_status === 'Rejected' && (pan_description || 'Your PAN card was rejected.')}
          formDataPan={pan}
          setFormDataPan={setPan}
          panImgDetails={panPhoto}
          setPanImgDetails={setPanPhoto}
          changeStatusPan={changeStatus}
        />
      )}
      {proof === 'bank' && (
        <BankProofForm
          {...common}
          isEditable={beneficiary_status !== 'Verified'}
          refusal={
            beneficiary_status === 'Rejected' &&
            (beneficiary_description || 'Your bank details were rejected.')
          }
          restrictedStates={barred}
          formDataBank={bank}
          setFormDataBank={setBank}
          changeStatusBank={changeStatus}
        />
      )}
      {proof === 'address' && (
        <AddressProofForm
          {...common}
          isEditable={!aadhar_status || (aadhar_status === 'Hold' && pan_status !== 'Verified')}
          restrictedStates={barred}
          formDataAadhaar={aadhaar}
          setFormDataAadhaar={setAadhaar}
          aadhaarImgDetails={front}
          setAadhaarImgDetails={setFront}
          aadhaarImgDetails1={back}
          setAadhaarImgDetails1={setBack}
          changeStatusBank={changeStatus}
        />
      )}

      {cover === 'faq' && proof === 'pan' && <PanFaqModal confirmAction={close} />}
      {cover === 'faq' && proof === 'bank' && <BankFaqModal confirmAction={close} />}
      <UnsavedAlert guard={guard} />
    </Screen>
  );
}
