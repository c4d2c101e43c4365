import { emptyForm, isReady, updateAgreement, updateField, type AddressField } from './addressForm';

test.each<[AddressField, string, boolean]>([
  ['contactName', '   ', true],
  ['contactName', 'Asha', false],
  ['pinCode', '57000', true],
  ['pinCode', '570001', false],
  ['pinCode', '5700011', true],
  ['contactNumber', '981234567', true],
  ['contactNumber', '+919812345670', false],
  ['landmark', '', false],
])('the field %s with %j is wrong: %s', (field, text, isWrong) => {
  expect(updateField(emptyForm, field, text).isWrong[field]).toBe(isWrong);
});

test('an address is ready when all fields are valid and the user has agreed', () => {
  const address = {
    contactName: 'Asha Kulkarni',
    addressLine: '14, Lake View Road',
    state: 'KA',
    city: 'Mysuru',
    pinCode: '570001',
  } as const;
  const fields = Object.entries(address) as [AddressField, string][];
  const almost = fields.reduce((form, entry) => updateField(form, ...entry), emptyForm);
  const declared = updateAgreement(almost, true);
  expect(isReady(declared)).toBe(false);
  const all = updateField(declared, 'contactNumber', '9812345670');
  expect(isReady(all)).toBe(true);
  expect(isReady(updateAgreement(all, false))).toBe(false);
  expect(isReady(updateField(all, 'city', ''))).toBe(false);
});
