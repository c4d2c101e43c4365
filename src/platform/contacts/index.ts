import { Contact, ContactField } from 'expo-contacts';
import type { Contacts } from './types';

export const contacts: Contacts = {
  async readAll() {
    const known = await Contact.getAllDetails([ContactField.FULL_NAME, ContactField.PHONES]);
    return known.map(({ fullName, phones }) => ({
      name: fullName,
      phoneNumbers: (phones ?? []).flatMap(({ number }) => number || []),
    }));
  },
};
