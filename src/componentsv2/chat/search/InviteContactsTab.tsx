import { useState } from 'react';

import type { PhoneContact } from '../../../core/records/social';
import { ContactsPage } from './ContactsPage';
import type { ContactsTabProps } from './InContactsTab';
import { InviteRow } from './InviteRow';
import { NoResults } from './SearchParts';

interface InviteContactsTabProps extends ContactsTabProps<PhoneContact> {
  /** The signed-in user's team name, which is also the referral code. */
  teamName?: string;
}

/** Contacts who do not use the app. */
export function InviteContactsTab({ teamName = '', ...page }: InviteContactsTabProps) {
  const [invited, setInvited] = useState<ReadonlySet<string>>(new Set());
  return (
    <ContactsPage
      {...page}
      type="text"
      titles={['Name']}
      extraData={invited}
      renderRow={(contact, isShaded) => (
        <InviteRow
          key={contact.mobile_number}
          contact={contact}
          teamName={teamName}
          isShaded={isShaded}
          isInvited={invited.has(contact.mobile_number ?? '')}
          onInvited={(number) => setInvited((current) => new Set(current).add(number))}
        />
      )}
      noMatch={<NoResults text="No contacts found" />}
    />
  );
}
