/*
 * Checks that names match whole and literally, that an empty value stays an empty string and a
 * missing one gives undefined.
 */
import { getQueryValueFromString } from './queryValue';

test.each([
  ['orderid', 'pay?a=1&orderid=X9#done', 'X9'],
  ['orderid', 'pay?xorderid=X9', undefined],
  ['a', 'pay?a=&b=2', ''],
  ['next', 'pay?next=x?y=1&next=2', 'x?y=1'],
  ['a.c', 'pay?abc=1', undefined],
  ['a', '', undefined],
])('the value of %s is read from "%s"', (name, url, expected) => {
  expect(getQueryValueFromString(name, url)).toBe(expected);
});
