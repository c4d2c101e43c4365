import { retrieveItem } from './retrieveItem';
import { storeData } from './storage';

test.each([
  ['{"value":true}', { value: true }],
  ['{"value', undefined],
])('%s is read as %p', async (text, expected) => {
  await storeData('badge', text);
  expect(await retrieveItem('badge')).toEqual(expected);
});

test('a missing item is read as null', async () => {
  expect(await retrieveItem('missing')).toBeNull();
});
