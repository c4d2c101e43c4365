/*
 * Collects an Aadhaar number, a state and a photo of each side of the card, and submits them
 * together. The parent owns the texts and photos and gets each change through its setters, while
 * the side being photographed and the field errors are kept here. A press on a photo box sets the
 * side, which opens the camera, and the photo goes to the setter of that side. Saving tests the
 * photos, sends the details and then updates the profile.
 */
import { useState } from 'react';

import type { Actions } from '../../../api';
import type { Id } from '../../../core/records/id';
import { files } from '../../../platform/files';
import { StateField } from '../../../ui/account/StateField';
import { InputBox } from '../../../ui/forms/InputBox';
import { useSubmit } from '../../../ui/hooks/usePending';
import type { CardPhoto } from '../photo/acceptPhoto';
import { CameraModal } from '../photo/CameraModal';
import { PhotoBox } from '../photo/PhotoBox';
import { type AadhaarFields, SAVED } from './proofFields';
import { ProofNote, ProofPage } from './ProofPage';
import { useFieldErrors } from './useFieldErrors';
import type { Edit } from './useFormDraft';

interface AddressProofFormProps {
  userId?: Id;
  actions: Actions;
  isEditable: boolean;
  /** Codes and names of states where paid play is forbidden. */
  restrictedStates: readonly string[];
  formDataAadhaar: AadhaarFields;
  setFormDataAadhaar: Edit<AadhaarFields>;
  /** The front of the card. */
  aadhaarImgDetails: CardPhoto;
  setAadhaarImgDetails: Edit<CardPhoto>;
  /** The back of the card. */
  aadhaarImgDetails1: CardPhoto;
  setAadhaarImgDetails1: Edit<CardPhoto>;
  /**
   * Receives the status of this Aadhaar proof, which is `SAVED` after a successful save.
   */
  changeStatusBank: (status: number) => void;
}

/** Collects an Aadhaar without DigiLocker. */
export function AddressProofForm(props: AddressProofFormProps) {
  const { userId, actions, isEditable, restrictedStates, changeStatusBank } = props;
  const { formDataAadhaar: fields, setFormDataAadhaar } = props;
  const { aadhaarImgDetails: front, aadhaarImgDetails1: back } = props;
  // The side the camera is open for, or undefined while the camera is closed.
  const [side, setSide] = useState<'front' | 'back'>();
  const fieldErrors = useFieldErrors();

  // Stores the text even if it is a mistake, so that the user can go on typing, and records the
  // mistake separately. Only the number is passed on, so the setter has to leave `state` as it is.
  const handleChange = (text: string, name: string, isMistake: boolean) => {
    setFormDataAadhaar({ aadhaarNumber: text });
    fieldErrors.setErrors({ [name]: isMistake });
  };

  // Photos count by `imageName`, because one from the server has no `image`.
  const isReady = !!fields.aadhaarNumber && !!fields.state && !!front.imageName && !!back.imageName;
  const [isSaving, save] = useSubmit(async () => {
    // While a value or photo is missing, `validate` is not called and nothing is sent.
    if (!isReady || !fieldErrors.validate(fields)) return;
    try {
      // The content read here is dropped, as only a failure matters. Both sides are tested before
      // the request, so one unreadable photo stops the whole save and the server never gets half a
      // card.
      for (const { image, imageName } of [front, back]) {
        // Without `image`, the file's path is sent, so the file has to exist.
        if (!image) await files.readBase64(imageName);
      }
    } catch {
      const title = 'Aadhaar Image Failed';
      actions.errorMessage(
        { title, description: 'Unable to update Aadhaar. Please try again.' },
        'Error',
      );
      return;
    }
    // Each photo goes out as a name and as content, with the name standing in for missing content.
    // A new photo from a browser, for example, has the name `photo.jpg` and a data URI as its
    // content.
    const body = {
      address_photo_front_file_name: front.imageName,
      address_photo_back_file_name: back.imageName,
      address_photo_back: back.image ?? back.imageName,
      aadhar_number: fields.aadhaarNumber,
      state: fields.state,
      address_photo_front: front.image ?? front.imageName,
    };
    // If the details are not accepted, the profile and the status stay as they are. The status
    // change is handed over as a callback, so `kycUpdateProfile` decides when it happens.
    if (!(await actions.kycAddAadhaarDetails(body))) return;
    await actions.kycUpdateProfile('Aadhaar', () => changeStatusBank(SAVED));
  });

  return (
    <ProofPage
      remedy=""
      isEditable={isEditable}
      canSave={isReady && fieldErrors.isValid(fields)}
      isSaving={isSaving}
      onSave={save}
    >
      <InputBox
        type="aadhaar"
        {...fieldErrors.field('aadhaarNumber')}
        label="Aadhaar Number"
        value={fields.aadhaarNumber}
        min={6}
        max={18}
        disabled={!isEditable}
        keyboardType="number-pad"
        onChange={handleChange}
      />
      <StateField
        state={fields.state}
        restrictedStates={restrictedStates}
        disabled={!isEditable}
        onPick={(state) => {
          // A forbidden state is not stored. The earlier choice stays, and without one `isReady`
          // remains false.
          if (!restrictedStates.includes(state)) setFormDataAadhaar({ state });
        }}
      />
      <PhotoBox
        photo={front}
        placeholder={require('../../../imagesv2/kyc/aadhaar-front.svg')}
        label="Take a photo of the front"
        retakeLabel={isEditable ? 'Reupload' : undefined}
        onPress={() => setSide('front')}
      />
      <PhotoBox
        photo={back}
        placeholder={require('../../../imagesv2/kyc/aadhaar-back.svg')}
        label="Take a photo of the back"
        retakeLabel={isEditable ? 'Reupload' : undefined}
        onPress={() => setSide('back')}
      />
      <ProofNote>
        {'1. The state and ID number you mentioned should match the ID card you submitted\n'}
        2. It is prohibited to play the game in the following states: Andhra Pradesh, Assam, Odisha,
        Sikkim, Nagaland or Telangana
      </ProofNote>
      <ProofNote isContinued>
        As per the Government laws, once the Aadhaar details are verified, you can not unlink or use
        the same Aadhaar details to different account in Zorvani.
      </ProofNote>

      {side && (
        <CameraModal
          {...{ userId, actions }}
          title="Address Proof Verification"
          hint={`Place the ${side} of your Aadhaar card inside the blue box & take photo.`}
          crop={{ title: 'Bank' }}
          events={{ shot: 'Kyc_bank_camera', pick: 'Kyc_bank_imagepick' }}
          skipsPermissionPrompt
          onPhoto={(photo) => {
            // The camera is only rendered while `side` is set, so anything but the front is the
            // back. Clearing `side` afterwards removes the camera, just as closing it does.
            if (side === 'front') props.setAadhaarImgDetails(photo);
            else props.setAadhaarImgDetails1(photo);
            setSide(undefined);
          }}
          onClose={() => setSide(undefined)}
        />
      )}
    </ProofPage>
  );
}
