import { toPlainText } from './copiedText';

test.each([
  ['+९१ ९८७६५ ४३२१०', '+91 98765 43210'],
  ['০১২৩৪৫৬৭৮৯ ௦௯ ౦౯', '0123456789 09 09'],
  ['۹۸۷۶۵ ٤٣٢١٠', '98765 43210'],
  ['\u202A98765\u200B43210\u202C', '9876543210'],
  // Numbers in Arabic texts begin with this mark.
  ['\u061C+٩١', '+91'],
  ['आशा-7', 'आशा-7'],
])('"%s" becomes "%s"', (text, plainText) => {
  expect(toPlainText(text)).toBe(plainText);
});
