import { useState } from 'react';

import { validationMessage } from '../../../core/validationMessage';
import { validateFormSubmit } from '../../../core/validators';

type FieldFlags = Record<string, boolean>;

/**
 * What is wrong with the fields of a form. A field is blamed once it has been left or the form was to be
 * sent, not while somebody is still filling it in. What was never edited counts as right.
 */
export function useFieldErrors() {
  const [knownErrors, setKnownErrors] = useState<FieldFlags>({});
  const [touched, setTouched] = useState<FieldFlags>({});
  const setErrors = (found: FieldFlags) => setKnownErrors((known) => ({ ...known, ...found }));

  const handleBlur = (_text: string, name: string, isMistake: boolean): void => {
    setErrors({ [name]: isMistake });
    setTouched((known) => ({ ...known, [name]: true }));
  };
  const isShown = (name: string): boolean => !!knownErrors[name] && !!touched[name];

  return {
    setErrors,
    handleBlur,
    isShown,
    /** What the field's input needs to say what is wrong with it. */
    field: (name: keyof typeof validationMessage) => ({
      name,
      onBlur: handleBlur,
      showValidationError: isShown(name),
      ...validationMessage[name],
    }),
    isValid: (values: object): boolean =>
      validateFormSubmit({ ...values }, { ...knownErrors }).validForm,
    /** As `isValid`, and points to what is wrong. */
    validate: (values: object): boolean => {
      const { validForm, errors } = validateFormSubmit({ ...values }, { ...knownErrors });
      setKnownErrors(errors);
      setTouched(errors);
      return validForm;
    },
  };
}
