import { readAddressBook } from '../sandbox';
import type { Contacts } from './types';

/** Browsers have no address book, so the sandbox provides one. */
export const contacts: Contacts = { readAll: readAddressBook };
