import type { Contacts } from '../../src/platform/contacts/types';
import { recorded } from './recorded';

export const contacts = recorded<Contacts>({
  readAll: async () => [{ name: 'Nakul', phoneNumbers: ['+91 91000-00001'] }],
});
