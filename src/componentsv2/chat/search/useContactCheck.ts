import { useEffect, useEffectEvent, useState } from 'react';

import type { Actions } from '../../../api';
import type { PhoneContact } from '../../../core/records/social';
import { readAllowedContacts } from '../contacts/phoneContacts';

export interface ContactCheck {
  step: 'checking' | 'checked' | 'failed';
  retry: () => void;
}

type ContactActions = Pick<Actions, 'contactCheck' | 'contactList' | 'ContactPermission'>;

/** Finds out which contacts use the app, each time the address book was read. */
export function useContactCheck(actions: ContactActions, contacts: PhoneContact[]): ContactCheck {
  const [result, setResult] = useState<{ contacts: PhoneContact[]; isSuccess: boolean }>();

  const check = async () => {
    // The stored contacts come back as `contacts`, which starts the next check.
    if (contacts.length === 0 && (await readAllowedContacts(actions)) > 0) return;
    await actions.contactCheck(contacts, (response) =>
      setResult({ contacts, isSuccess: response !== false }),
    );
  };
  const start = useEffectEvent(() => void check());
  useEffect(() => start(), [contacts]);

  const retry = () => {
    setResult(undefined);
    void check();
  };
  if (result?.contacts !== contacts) return { step: 'checking', retry };
  return { step: result.isSuccess ? 'checked' : 'failed', retry };
}
