import { useState } from 'react';

/** Changes only the given fields. */
export type Edit<Fields> = (changes: Partial<Fields>) => void;

/**
 * Fills a form from the profile, which may still be loading. Fields follow it until they are
 * edited.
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
    (changes) => setEdits((current) => ({ ...current, ...changes })),
    isEdited,
  ];
}
