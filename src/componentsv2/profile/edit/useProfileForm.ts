import { useState } from 'react';

import type { UserData } from '../../../core/records/user';
import { isUnderAge } from '../../../core/validation/birthDate';
import { useServerNow } from '../../../ui/hooks/useServerNow';
import type { PickedImage } from '../../../ui/permissions/CustomCamera';
import {
  getEmptyFields,
  isChanged,
  isImpossibleDate,
  type ProfileField,
  toProfileForm,
} from './profileForm';

type Edits = Partial<ReturnType<typeof toProfileForm>> & { photo?: PickedImage };

/** The fields of the profile, with the user's changes. */
export function useProfileForm(user: UserData, restrictedStates: readonly string[]) {
  const [edits, setEdits] = useState<Edits>({});
  const [errors, setErrors] = useState<Partial<Record<ProfileField, boolean>>>({});
  const now = useServerNow();

  // Untouched fields follow the profile, which may be newer on the server.
  const stored = toProfileForm(user);
  const { photo, ...editedValues } = edits;
  const values = { ...stored, ...editedValues };
  const isTooYoung = isUnderAge(values, now);
  const isInvalidDate = isImpossibleDate(values);
  const isStateRestricted = !!edits.state && restrictedStates.includes(edits.state);
  const hasError = (['name', 'email', 'date', 'month', 'year'] as const).some(
    (field) => errors[field],
  );

  return {
    values,
    /** Undefined until the user picks a new photo. */
    photo,
    /** A new object after each change. */
    edits,
    errors,
    isTooYoung,
    isInvalidDate,
    hasChanged: isChanged(values, stored) || !!photo,
    isValid: !isTooYoung && !isInvalidDate && !isStateRestricted && !hasError,
    change: (field: ProfileField, text: string, isMistake = false) => {
      setEdits((current) => ({ ...current, [field]: text }));
      setErrors((current) => ({ ...current, [field]: isMistake }));
    },
    changePhoto: (picked: PickedImage) => setEdits((current) => ({ ...current, photo: picked })),
    /** Keeps a photo that was picked during the upload. */
    removeSavedPhoto: (saved?: PickedImage) =>
      setEdits((current) => (current.photo === saved ? { ...current, photo: undefined } : current)),
    /** Marks the empty fields, and returns them from top to bottom. */
    markEmpty: (): ProfileField[] => {
      const empty = getEmptyFields(values);
      setErrors({ ...errors, ...Object.fromEntries(empty.map((field) => [field, true])) });
      return empty;
    },
  };
}
