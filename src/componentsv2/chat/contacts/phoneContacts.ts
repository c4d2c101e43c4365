import type { Actions } from '../../../api';
import type { PhoneContact } from '../../../core/records/social';
import { contacts } from '../../../platform/contacts';
import { permissions } from '../../../platform/permissions';

const NUMBER_LENGTH = 10;

/** A number as the servers know it: without the country's code, a leading zero, and what sets it off. */
const normalizeNumber = (number: string): string =>
  number.replace('+91', '').replace(/[\s-]/g, '').replace(/^0/, '').replace(/[()]/g, '');

/** Every Indian number of the address book, with the name that it stands under. Fails when it cannot be read. */
export async function collectPhoneContacts(): Promise<PhoneContact[]> {
  const phoneContacts = await contacts.readAll();
  return phoneContacts.flatMap(({ name, phoneNumbers }) =>
    phoneNumbers
      .map(normalizeNumber)
      .filter((number) => number.length === NUMBER_LENGTH)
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
