import { getPdfFileName } from './getPdfFileName';

test.each([
  ['League Pdf', 'https://files.example/leagues/7.pdf', 'pdf_League_Pdf_1709648121010.pdf'],
  [
    'My TDS Certificate',
    'files/first quarter.PDF?v=1.2',
    'pdf_My_TDS Certificate_1709648121010.PDF',
  ],
  ['League Pdf', 'https://files.example/leagues/7', undefined],
  ['League Pdf', '', undefined],
])('"%s" at "%s" is saved as %s', (title, link, name) => {
  const now = new Date(1709648121000);
  now.setSeconds(21);
  expect(getPdfFileName(title, link, now)).toBe(name);
});
