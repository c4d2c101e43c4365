export interface Contact {
  name?: string | null;
  /** As the user has typed them: with spaces, brackets or a country code. */
  phoneNumbers: readonly string[];
}

export interface Contacts {
  /** Fails without the permission READ_CONTACTS. */
  readAll: () => Promise<Contact[]>;
}
