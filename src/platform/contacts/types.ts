export interface Contact {
  name?: string | null;
  /** As the user has written them: with blanks, brackets, the country's code. */
  phoneNumbers: readonly string[];
}

export interface Contacts {
  /** The whole address book. Fails without the permission READ_CONTACTS. */
  readAll: () => Promise<Contact[]>;
}
