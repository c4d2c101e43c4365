import type { Actions } from '../../../api';
import type { PhoneContact } from '../../../core/records/social';
import { contacts } from '../../../platform/contacts';
import { permissions } from '../../../platform/permissions';

const LENGTH = 10;

/** A number as the servers know it: without the country's code, a leading zero, and what sets it off. */
const plainNumber = (written: string): string =>
  written.replace('+91', '').replace(/[\s-]/g, '').replace(/^0/, '').replace(/[()]/g, '');

/** Every Indian number of the address book, with the name that it stands under. Fails when it cannot be read. */
export async function collectPhoneContacts(): Promise<PhoneContact[]> {
  const known = await contacts.readAll();
  return known.flatMap(({ name, phoneNumbers }) =>
    phoneNumbers
      .map(plainNumber)
      .filter((number) => number.length === LENGTH)
      .map((mobile_number) => ({ mobile_number, contact_name: name ?? undefined })),
  );
}

/** Reads the address book if the user has allowed it. Answers how many numbers are in it. */
export async function readAllowedContacts(
  actions: Pick<Actions, 'contactList' | 'ContactPermission'>,
): Promise<number> {
  try {
    const isAllowed = await permissions.check('READ_CONTACTS');
    actions.ContactPermission(isAllowed);
    if (!isAllowed) return 0;
    const list = await collectPhoneContacts();
    if (list.length > 0) actions.contactList(list);
    return list.length;
  } catch {
    return 0;
  }
}
