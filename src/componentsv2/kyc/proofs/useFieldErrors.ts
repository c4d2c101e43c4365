import { useState } from 'react';

import { validationMessage } from '../../../core/validationMessage';
import { validateFormSubmit } from '../../../core/validators';

type Names = Record<string, boolean>;

/**
 * What is wrong with the fields of a form. A field is blamed once it has been left or the form was to be
 * sent, not while somebody is still filling it in. What was never edited counts as right.
 */
export function useFieldErrors() {
  const [mistakes, setMistakes] = useState<Names>({});
  const [blamed, setBlamed] = useState<Names>({});
  const note = (found: Names) => setMistakes((known) => ({ ...known, ...found }));

  const leave = (_text: string, name: string, isMistake: boolean): void => {
    note({ [name]: isMistake });
    setBlamed((known) => ({ ...known, [name]: true }));
  };
  const isShown = (name: string): boolean => !!mistakes[name] && !!blamed[name];

  return {
    note,
    leave,
    isShown,
    /** What the field's input needs to say what is wrong with it. */
    field: (name: keyof typeof validationMessage) => ({
      name,
      onBlur: leave,
      showValidationError: isShown(name),
      ...validationMessage[name],
    }),
    isRight: (values: object): boolean =>
      validateFormSubmit({ ...values }, { ...mistakes }).validForm,
    /** As `isRight`, and points to what is wrong. */
    check: (values: object): boolean => {
      const { validForm, errors } = validateFormSubmit({ ...values }, { ...mistakes });
      setMistakes(errors);
      setBlamed(errors);
      return validForm;
    },
  };
}
