import { Contact, ContactField } from 'expo-contacts';
import type { Contacts } from './types';

export const contacts: Contacts = {
  async readAll() {
    const entries = await Contact.getAllDetails([ContactField.FULL_NAME, ContactField.PHONES]);
    return entries.map(({ fullName, phones }) => ({
      name: fullName,
      phoneNumbers: (phones ?? []).flatMap(({ number }) => number || []),
    }));
  },
};
