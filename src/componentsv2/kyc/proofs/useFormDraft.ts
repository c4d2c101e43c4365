import { useState } from 'react';

/** Sets the fields that are given, and leaves the others. */
export type Edit<Fields> = (changes: Partial<Fields>) => void;

/**
 * Fields of a form that begin with what the operator has already. What nobody has touched yet follows
 * the profile, which may still be loading.
 */
export function useFormDraft<Fields extends object>(
  stored: Fields,
): [fields: Fields, edit: Edit<Fields>, isEdited: boolean] {
  const [edits, setEdits] = useState<Partial<Fields>>({});
  const isEdited = Object.entries(edits).some(
    ([name, value]) => value !== stored[name as keyof Fields],
  );
  return [
    { ...stored, ...edits },
    (changes) => setEdits((known) => ({ ...known, ...changes })),
    isEdited,
  ];
}
