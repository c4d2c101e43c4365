import type { Actions } from '../../../api';
import type { PhoneContact } from '../../../core/records/social';
import { toPlainText } from '../../../core/validation/copiedText';
import { contacts } from '../../../platform/contacts';
import { permissions } from '../../../platform/permissions';

const NUMBER_LENGTH = 10;

/**
 * Returns the number in the servers' format: without +91, leading zero, spaces, hyphens and
 * brackets.
 */
const normalizeNumber = (number: string): string =>
  toPlainText(number)
    .replace('+91', '')
    .replace(/[\s-]/g, '')
    .replace(/^0/, '')
    .replace(/[()]/g, '');

/**
 * Returns all ten-digit numbers of the address book with their names. Throws if it cannot be read.
 */
export async function collectPhoneContacts(): Promise<PhoneContact[]> {
  const phoneContacts = await contacts.readAll();
  return phoneContacts.flatMap(({ name, phoneNumbers }) =>
    phoneNumbers
      .map(normalizeNumber)
      .filter((number) => number.length === NUMBER_LENGTH)
      .map((mobile_number) => ({ mobile_number, contact_name: name ?? undefined })),
  );
}

/** Reads the address book if this is permitted, and returns how many numbers it contains. */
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
