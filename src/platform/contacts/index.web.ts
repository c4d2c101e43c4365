import { readAddressBook } from '../sandbox';
import type { Contacts } from './types';

/** Browsers have no address book: the sandbox lends them one. */
export const contacts: Contacts = { readAll: readAddressBook };
