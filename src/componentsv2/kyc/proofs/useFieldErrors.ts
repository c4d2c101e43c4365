import { useState } from 'react';

import { validationMessage } from '../../../core/validation/validationMessage';
import { validateFormSubmit } from '../../../core/validation/validators';

type FieldFlags = Record<string, boolean>;

/**
 * Shows the error of a field once it has lost focus or the form was submitted. Fields that were
 * never edited count as valid.
 */
export function useFieldErrors() {
  const [knownErrors, setKnownErrors] = useState<FieldFlags>({});
  const [touched, setTouched] = useState<FieldFlags>({});
  const setErrors = (found: FieldFlags) => setKnownErrors((current) => ({ ...current, ...found }));

  const handleBlur = (_text: string, name: string, isMistake: boolean): void => {
    setErrors({ [name]: isMistake });
    setTouched((current) => ({ ...current, [name]: true }));
  };
  const isShown = (name: string): boolean => !!knownErrors[name] && !!touched[name];

  return {
    setErrors,
    handleBlur,
    isShown,
    /** Props for the field's `InputBox`. */
    field: (name: keyof typeof validationMessage) => ({
      name,
      onBlur: handleBlur,
      showValidationError: isShown(name),
      ...validationMessage[name],
    }),
    isValid: (values: object): boolean =>
      validateFormSubmit({ ...values }, { ...knownErrors }).validForm,
    /** Like `isValid`, and shows the errors. */
    validate: (values: object): boolean => {
      const { validForm, errors } = validateFormSubmit({ ...values }, { ...knownErrors });
      setKnownErrors(errors);
      setTouched(errors);
      return validForm;
    },
  };
}
