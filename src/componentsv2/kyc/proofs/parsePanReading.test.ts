import type { PanExtract } from '../../../api/kyc';

const card = { panNumber: 'ABCDE1234F', fullName: 'ASHA RAO', dateOfBirth: '15/01/2000' };
const fields = {
  panName: 'ASHA RAO',
  panNumber: 'ABCDE1234F',
  date: '15',
  month: '01',
  year: '2000',
};

test.each<[string, (PanExtract | undefined)[], unknown]>([
  ['a card fills the form', [card], fields],
  [
    'the word "DEPARTMENT" is removed from the name',
    [{ ...card, fullName: 'DEPARTMENT ASHA RAO' }],
    fields,
  ],
  ['a photo without a number is unclear', [{}], 'unclear'],
  [
    'incomplete readings fill nothing, but count towards the limit',
    [{ panNumber: 'A' }, card, card],
    null,
  ],
  ['the third reading is ignored', [{}, card, card], null],
  ['failed requests do not count towards the limit', [undefined, undefined, card], fields],
])('%s', async (_name, responses, last) => {
  jest.resetModules();
  const { parsePanReading } =
    jest.requireActual<typeof import('./parsePanReading')>('./parsePanReading');
  expect(responses.map((response) => parsePanReading(response)).at(-1)).toEqual(last);
});
