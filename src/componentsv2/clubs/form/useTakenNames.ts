import { useState } from 'react';

import type { Actions } from '../../../api';
import { hasValidLength } from './clubValidation';

/** Remembers all names that are taken, so that the order of the responses does not matter. */
export function useTakenNames({ checkClubName }: Pick<Actions, 'checkClubName'>) {
  const [taken, setTaken] = useState<readonly string[]>([]);

  const check = (name: string) => {
    if (!hasValidLength(name)) return;
    void checkClubName(name, (response) => {
      const isTaken = response === 404;
      setTaken((current) => [
        ...current.filter((takenName) => takenName !== name),
        ...(isTaken ? [name] : []),
      ]);
    });
  };
  return { isTaken: (name: string) => taken.includes(name), check };
}
