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
    'what the reader takes for a part of the name goes',
    [{ ...card, fullName: 'DEPARTMENT ASHA RAO' }],
    fields,
  ],
  ['a photo without a number is not clear', [{}], 'unclear'],
  ['half a card fills nothing, and counts', [{ panNumber: 'A' }, card, card], null],
  ['the third reading is not taken', [{}, card, card], null],
  ['failures do not count', [undefined, undefined, card], fields],
])('%s', async (_name, responses, last) => {
  jest.resetModules();
  const { parsePanReading } =
    jest.requireActual<typeof import('./parsePanReading')>('./parsePanReading');
  expect(responses.map((response) => parsePanReading(response)).at(-1)).toEqual(last);
});
