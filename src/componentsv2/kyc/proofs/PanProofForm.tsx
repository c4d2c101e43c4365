import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { type TextInput, View } from 'react-native';

import type { Actions } from '../../../api';
import { callAllEvents } from '../../../core/analytics';
import { toDataUri } from '../../../core/dataUri';
import type { Id } from '../../../core/records/id';
import { isRealDate, isUnderAge, toServerBirthDate } from '../../../core/validation/birthDate';
import { files } from '../../../platform/files';
import { BirthDateFields } from '../../../ui/forms/BirthDateFields';
import { TooYoungAlert } from '../../../ui/forms/FormAlert';
import { InputBox } from '../../../ui/forms/InputBox';
import { useSubmit } from '../../../ui/hooks/usePending';
import { useServerNow } from '../../../ui/hooks/useServerNow';
import { TextView } from '../../../ui/TextView';
import type { CardPhoto } from '../photo/acceptPhoto';
import { CameraModal } from '../photo/CameraModal';
import { cardSize } from '../photo/CardCamera';
import { askForCamera } from '../photo/permissions';
import { PhotoBox } from '../photo/PhotoBox';
import { nextKeyProps } from './nextKeyProps';
import { PanReadingSheet } from './PanReadingSheet';
import { type PanFields, SAVED } from './proofFields';
import { ProofNote, ProofPage } from './ProofPage';
import { useFieldErrors } from './useFieldErrors';
import type { Edit } from './useFormDraft';
import { usePanReading } from './usePanReading';

interface PanProofFormProps {
  userId?: Id;
  actions: Actions;
  isEditable: boolean;
  /** Why the last proof was refused. */
  refusal?: string | false;
  formDataPan: PanFields;
  setFormDataPan: Edit<PanFields>;
  panImgDetails: CardPhoto;
  setPanImgDetails: Edit<CardPhoto>;
  changeStatusPan: (status: number) => void;
}

/** Collects a PAN card. The server reads its photo to fill the form, which the user can correct. */
export function PanProofForm(props: PanProofFormProps) {
  const { userId, actions, isEditable, formDataPan: fields, setFormDataPan } = props;
  const { panImgDetails: photo, setPanImgDetails, changeStatusPan } = props;
  const [isCameraOpen, setCameraOpen] = useState(false);
  const now = useServerNow();
  const fieldErrors = useFieldErrors();
  const number = useRef<TextInput>(null);
  const day = useRef<TextInput>(null);
  const reading = usePanReading(actions, (found) => {
    setFormDataPan(found);
    // Clears the errors of the fields that were filled.
    fieldErrors.setErrors(Object.fromEntries(Object.keys(found).map((name) => [name, false])));
  });

  const reportOpened = useEffectEvent(() => callAllEvents('Kyc_pan_tab', userId));
  useEffect(() => reportOpened(), []);

  const { panName, panNumber, date, month, year } = fields;
  const isComplete = year.length === 4 && !!date && !!month;
  const isInvalidDate = isComplete && !isRealDate(fields);
  const isTooYoung = isComplete && isUnderAge(fields, now);
  const isFilled = !!panName && !!panNumber && isComplete && !isInvalidDate && !isTooYoung;

  const handleChange = (text: string, name: string, isMistake: boolean) => {
    setFormDataPan({ [name]: text.toUpperCase() });
    fieldErrors.setErrors({ [name]: isMistake });
  };

  const [isSaving, save] = useSubmit(async () => {
    callAllEvents('pan_submit', userId);
    if (!fieldErrors.validate(fields) || !isFilled) return;
    const { imageName } = photo;
    // In browsers, reading an empty path would return the app's own page.
    if (!photo.image && !imageName) {
      const description = 'Take a photo of your PAN card, then tap SAVE.';
      actions.errorMessage({ title: 'Photo missing', description }, 'Error');
      return;
    }
    const readPhoto = () => files.readBase64(imageName).then(toDataUri, () => undefined);
    const image = photo.image ?? (await readPhoto());
    if (!image) {
      const title = 'Pan Image Failed';
      actions.errorMessage(
        { title, description: 'Unable to update Pan. Please try again.' },
        'Error',
      );
      return;
    }
    const body = {
      file_name: imageName,
      dob: toServerBirthDate(fields).toISOString(),
      pan_name: panName,
      pan_number: panNumber,
      pan_photo: image,
      isKYCManual: false,
    };
    if (!(await actions.kycAddPanDetails(body))) return;
    changeStatusPan(SAVED);
    void actions.getProfile();
  });

  const openCamera = async () => {
    if (await askForCamera()) setCameraOpen(true);
  };
  const acceptPhoto = (taken: CardPhoto) => {
    setPanImgDetails(taken);
    setCameraOpen(false);
    if (taken.image) reading.read(taken.image);
  };

  return (
    <ProofPage
      refusal={props.refusal}
      remedy="Take a new photo or correct the details, then save them again."
      isEditable={isEditable}
      canSave={isFilled && fieldErrors.isValid(fields)}
      isSaving={isSaving}
      onSave={save}
    >
      <PhotoBox
        photo={photo}
        placeholder={require('../../../imagesv2/kyc/pan-front.svg')}
        label="Take a photo of your PAN card"
        retakeLabel={isEditable ? 'Upload' : undefined}
        onPress={() => void openCamera()}
      />
      <InputBox
        {...fieldErrors.field('panName')}
        label="Name on PAN Card"
        value={panName}
        disabled={!isEditable}
        // This keyboard shows no suggestions.
        keyboardType="visible-password"
        {...nextKeyProps}
        onSubmitEditing={() => number.current?.focus()}
        onChange={handleChange}
      />
      <InputBox
        type="pan"
        {...fieldErrors.field('panNumber')}
        label="PAN number"
        value={panNumber}
        maxLength={10}
        disabled={!isEditable}
        keyboardType="visible-password"
        inputRef={number}
        {...nextKeyProps}
        onSubmitEditing={() => day.current?.focus()}
        onChange={handleChange}
      />
      <View style={{ gap: 8 }}>
        <TextView extraSmall>Date Of Birth (DD-MM-YYYY)</TextView>
        <BirthDateFields
          parts={fields}
          disabled={!isEditable}
          inputRef={day}
          onSubmit={save}
          onChange={handleChange}
          onBlur={fieldErrors.handleBlur}
          isErrorShown={(name) => fieldErrors.isShown(name) || (name === 'date' && isInvalidDate)}
        />
        {isTooYoung && <TooYoungAlert />}
      </View>
      <ProofNote>
        As per the Government laws, once the PAN details are verified, you can not unlink or use the
        same PAN card details to a different account in Zorvani
      </ProofNote>

      {isCameraOpen && (
        <CameraModal
          {...{ userId, actions }}
          title="Pan Proof Verification"
          hint="Place your PAN card inside the blue box & take photo."
          crop={{ title: 'PAN', size: cardSize }}
          events={{ shot: 'Kyc_pan_camera', pick: 'Kyc_pan_imagepick' }}
          onPhoto={acceptPhoto}
          onClose={() => setCameraOpen(false)}
        />
      )}
      {reading.state && (
        <PanReadingSheet
          state={reading.state}
          onStop={reading.stop}
          onRetake={() => {
            reading.stop();
            void openCamera();
          }}
        />
      )}
    </ProofPage>
  );
}
