import type { Contacts } from '../../src/platform/contacts/types';
import { mockFunctions } from './mockFunctions';

export const contacts = mockFunctions<Contacts>({
  readAll: async () => [{ name: 'Nakul', phoneNumbers: ['+91 91000-00001'] }],
});
