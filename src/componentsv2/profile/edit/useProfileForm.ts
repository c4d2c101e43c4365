import { useState } from 'react';

import { isUnderAge } from '../../../core/birthDate';
import type { UserData } from '../../../core/records/user';
import { useServerNow } from '../../../ui/useServerNow';
import {
  getEmptyFields,
  isChanged,
  isImpossibleDate,
  type ProfileField,
  toProfileForm,
} from './profileForm';

export type ProfileFormState = ReturnType<typeof useProfileForm>;

/** The fields of the profile, with the user's changes. */
export function useProfileForm(user: UserData, restrictedStates: readonly string[]) {
  const [edits, setEdits] = useState<Partial<ReturnType<typeof toProfileForm>>>({});
  const [errors, setErrors] = useState<Partial<Record<ProfileField, boolean>>>({});
  const now = useServerNow();

  // Untouched fields follow the profile, which may be newer on the server.
  const stored = toProfileForm(user);
  const values = { ...stored, ...edits };
  const isTooYoung = isUnderAge(values, now);
  const isInvalidDate = isImpossibleDate(values);
  const isStateRestricted = !!edits.state && restrictedStates.includes(edits.state);
  const hasError = (['name', 'email', 'date', 'month', 'year'] as const).some(
    (field) => errors[field],
  );

  return {
    values,
    /** A new object after each change. */
    edits,
    errors,
    isTooYoung,
    isInvalidDate,
    hasChanged: isChanged(values, stored),
    isValid: !isTooYoung && !isInvalidDate && !isStateRestricted && !hasError,
    change: (field: ProfileField, text: string, isMistake = false) => {
      setEdits({ ...edits, [field]: text });
      setErrors({ ...errors, [field]: isMistake });
    },
    /** Marks the empty fields, and returns them from top to bottom. */
    markEmpty: (): ProfileField[] => {
      const empty = getEmptyFields(values);
      setErrors({ ...errors, ...Object.fromEntries(empty.map((field) => [field, true])) });
      return empty;
    },
  };
}
