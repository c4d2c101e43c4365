import type { ProfileEdit } from '../../../api/profile';
import type { UserData } from '../../../core/records/user';
import {
  type DateParts,
  isRealDate,
  parseBirthDate,
  toServerBirthDate,
} from '../../../core/validation/birthDate';

interface ProfileForm extends DateParts {
  name: string;
  email: string;
  state: string;
  gender: string;
}

export type ProfileField = keyof ProfileForm;

export const genders = ['Male', 'Female', 'Other'].map((value) => ({ value, label: value }));

export const toProfileForm = ({ name, email, state, gender, dob }: UserData): ProfileForm => ({
  name: name ?? '',
  email: email ?? '',
  state: state ?? '',
  gender: gender || 'Male',
  ...parseBirthDate(dob),
});

export const isChanged = (form: ProfileForm, stored: ProfileForm): boolean =>
  (Object.keys(form) as ProfileField[]).some((field) => form[field] !== stored[field]);

/** Contains all fields, since the server replaces the whole record. */
export const toProfileEdit = ({
  name,
  email,
  state,
  gender,
  ...birth
}: ProfileForm): ProfileEdit => ({
  email,
  name,
  gender,
  state,
  dob: toServerBirthDate(birth),
});

/** True for dates such as 31 February, whose parts are valid. */
export const isImpossibleDate = (form: ProfileForm): boolean =>
  !!form.date && !!form.month && !!form.year && !isRealDate(form);

/** Returns the empty fields from top to bottom. */
export const getEmptyFields = (form: ProfileForm): ProfileField[] =>
  (['name', 'email', 'state', 'date', 'month', 'year'] as const).filter(
    (field) => !form[field].trim(),
  );
