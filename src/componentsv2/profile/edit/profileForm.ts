import type { ProfileEdit } from '../../../api/profile';
import { birthInstant, type DateParts, existsDay, partsOf } from '../../../core/birthDate';
import type { UserData } from '../../../core/records/user';

interface ProfileForm extends DateParts {
  name: string;
  email: string;
  state: string;
  gender: string;
}

export type ProfileField = keyof ProfileForm;

export const genders = ['Male', 'Female', 'Other'].map((value) => ({ value, label: value }));

export const formOf = ({ name, email, state, gender, dob }: UserData): ProfileForm => ({
  name: name ?? '',
  email: email ?? '',
  state: state ?? '',
  gender: gender || 'Male',
  ...partsOf(dob),
});

/** What is to be saved. The rest may have been changed on another phone, and stays as it is there. */
export function changesOf(form: ProfileForm, stored: ProfileForm): ProfileEdit {
  const isChanged = (field: ProfileField) => form[field] !== stored[field];
  const texts = (['email', 'name', 'gender', 'state'] as const).filter(isChanged);
  return {
    ...Object.fromEntries(texts.map((field) => [field, form[field]])),
    ...((['date', 'month', 'year'] as const).some(isChanged) && { dob: birthInstant(form) }),
  };
}

/** Each part may be right, and yet the calendar has no such day. */
export const hasNoSuchDay = (form: ProfileForm): boolean =>
  !!form.date && !!form.month && !!form.year && !existsDay(form);

/** What is still missing, from top to bottom. */
export const emptyFields = (form: ProfileForm): ProfileField[] =>
  (['name', 'email', 'state', 'date', 'month', 'year'] as const).filter(
    (field) => !form[field].trim(),
  );
