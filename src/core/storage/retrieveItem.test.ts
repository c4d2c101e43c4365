import { retrieveItem } from './retrieveItem';
import { appStorage } from './storage';

test.each([
  ['{"value":true}', { value: true }],
  ['{"value', undefined],
])('%s is read as %p', async (text, expected) => {
  await appStorage.set('badge', text);
  expect(await retrieveItem('badge')).toEqual(expected);
});

test('a missing item is null, and a storage error is undefined', async () => {
  expect(await retrieveItem('missing')).toBeNull();
  jest.spyOn(appStorage, 'get').mockRejectedValueOnce(new Error('disk'));
  expect(await retrieveItem('badge')).toBeUndefined();
});
