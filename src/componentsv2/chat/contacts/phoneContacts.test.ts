import { contacts } from '../../../../test/platform/contacts';
import { collectPhoneContacts } from './phoneContacts';

jest.mock('../../../platform/contacts', () =>
  jest.requireActual('../../../../test/platform/contacts'),
);

test.each([
  ['+91 98450-12345', ['9845012345']],
  ['09845012345', ['9845012345']],
  ['(98450) 12345', ['9845012345']],
  ['98450+9112345', ['9845012345']],
  // Copied from another contact.
  ['\u202A+91 98450 12345\u202C', ['9845012345']],
  ['919845012345', []],
  ['0091 98450 12345', []],
  // The zero is only removed at the start, not after a bracket.
  ['(0)9845012345', []],
  ['1800 123', []],
])('the number %s is sent as %j', async (number, expected) => {
  contacts.readAll.mockResolvedValueOnce([{ name: 'Ojas', phoneNumbers: [number] }]);
  expect((await collectPhoneContacts()).map(({ mobile_number }) => mobile_number)).toEqual(
    expected,
  );
});

test('a contact gets one entry per phone number, even without a name', async () => {
  const phoneNumbers = ['9845012345', '9845012346'];
  contacts.readAll.mockResolvedValueOnce([
    { name: null, phoneNumbers },
    { name: 'X', phoneNumbers: [] },
  ]);
  expect(await collectPhoneContacts()).toEqual([
    { mobile_number: '9845012345' },
    { mobile_number: '9845012346' },
  ]);
});
