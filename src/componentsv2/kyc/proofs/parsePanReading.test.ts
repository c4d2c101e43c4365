import type { PanExtract } from '../../../api/kyc';
import { canReadPan, parsePanReading } from './parsePanReading';

const card = { panNumber: 'ABCDE1234F', fullName: 'ASHA RAO', dateOfBirth: '15/01/2000' };
const fields = {
  panName: 'ASHA RAO',
  panNumber: 'ABCDE1234F',
  date: '15',
  month: '01',
  year: '2000',
};

test('two readings are allowed, and failed requests do not count', () => {
  const responses = [undefined, {}, undefined, { panNumber: 'A' }];
  const allowed = responses.map((response) => {
    parsePanReading(response);
    return canReadPan();
  });
  expect(allowed).toEqual([true, true, true, false]);
});

test.each<[string, PanExtract | undefined, unknown]>([
  ['a card fills the form', card, fields],
  [
    'the word "DEPARTMENT" is removed from the name',
    { ...card, fullName: 'DEPARTMENT ASHA RAO' },
    fields,
  ],
  ['a photo without a number is unclear', {}, 'unclear'],
  ['a photo is unclear if the response has no body', '' as PanExtract, 'unclear'],
  ['an incomplete reading fills nothing', { panNumber: 'A' }, null],
])('%s', (_name, response, result) => {
  expect(parsePanReading(response)).toEqual(result);
});
