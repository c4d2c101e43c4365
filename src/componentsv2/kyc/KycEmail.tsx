import { useState } from 'react';
import { useSelector } from 'react-redux';

import type { RootState } from '../../core/store';
import type { Routes } from '../../shell/NavigationService';
import type { AppScreenProps } from '../../shell/wrappers';
import { useUnsavedChangesGuard } from '../../ui/hooks/useUnsavedChangesGuard';
import { useWhenFocused } from '../../ui/hooks/useWhenFocused';
import { HelpButton } from '../../ui/layout/HelpButton';
import { Screen } from '../../ui/layout/Screen';
import { UnsavedAlert } from '../../ui/overlays/UnsavedAlert';
import { AddressProofForm } from './proofs/AddressProofForm';
import { BankProofForm } from './proofs/BankProofForm';
import { EmailProofForm } from './proofs/EmailProofForm';
import { BankFaqModal, PanFaqModal } from './proofs/FaqModal';
import { PanProofForm } from './proofs/PanProofForm';
import {
  SAVED,
  toAadhaarFields,
  toBankFields,
  toEmailFields,
  toPanFields,
  toStoredPhoto,
} from './proofs/proofFields';
import { useFormDraft } from './proofs/useFormDraft';

const titles: Record<string, string> = {
  email: 'Email Verification',
  pan: 'Pan Proof Verification',
  bank: 'Bank Proof Verification',
};

/** Shows the form for one proof: email, PAN card, bank account or Aadhaar. */
export function KycEmail(props: AppScreenProps<Routes['KycEmail']>) {
  const { navigation, actions, userReducer } = props;
  const { userData, restrictedStates } = userReducer;
  const { action_type: proof = '' } = navigation.state.params ?? {};
  const account = useSelector((state: RootState) => state.withdrawReducer.paymentList.bank);
  const [overlay, setOverlay] = useState<'faq'>();
  const [email, setEmail, isEmailEdited] = useFormDraft(toEmailFields(userData));
  const [pan, setPan, isPanEdited] = useFormDraft(toPanFields(userData));
  const [panPhoto, setPanPhoto, isPanPhotoEdited] = useFormDraft(
    toStoredPhoto(userData.pan_picture),
  );
  const [bank, setBank, isBankEdited] = useFormDraft(toBankFields(userData, account));
  const [aadhaar, setAadhaar, isAadhaarEdited] = useFormDraft(toAadhaarFields(userData));
  const [front, setFront, isFrontEdited] = useFormDraft(
    toStoredPhoto(userData.address_photo_front),
  );
  const [back, setBack, isBackEdited] = useFormDraft(toStoredPhoto(userData.address_photo_back));
  const isEdited =
    isEmailEdited ||
    isPanEdited ||
    isPanPhotoEdited ||
    isBankEdited ||
    isAadhaarEdited ||
    isFrontEdited ||
    isBackEdited;
  const guard = useUnsavedChangesGuard(isEdited);

  const whenFocused = useWhenFocused();
  const changeStatus = (status: number) => {
    if (status === SAVED) whenFocused(navigation.goBack);
  };
  const close = () => setOverlay(undefined);
  const commonProps = { userId: userData.id, actions };
  const { restricted_states: barred } = restrictedStates;
  const { pan_status, pan_description, beneficiary_status, beneficiary_description } = userData;
  const { aadhar_status } = userData;
  const hasFaq = proof === 'pan' || proof === 'bank';

  return (
    <Screen
      title={titles[proof] ?? 'Address Proof Verification'}
      onBack={guard.goBack}
      right={<HelpButton onPress={hasFaq ? () => setOverlay('faq') : undefined} />}
    >
      {proof === 'email' && (
        <EmailProofForm
          {...commonProps}
          formDataEmail={email}
          setFormDataEmail={setEmail}
          changeStatusEmail={changeStatus}
        />
      )}
      {proof === 'pan' && (
        <PanProofForm
          {...commonProps}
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
          {...commonProps}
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
          {...commonProps}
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

      {overlay === 'faq' && proof === 'pan' && <PanFaqModal confirmAction={close} />}
      {overlay === 'faq' && proof === 'bank' && <BankFaqModal confirmAction={close} />}
      <UnsavedAlert guard={guard} />
    </Screen>
  );
}
