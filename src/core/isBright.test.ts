import { isBright } from './isBright';

test('texts can be read on every card', () => {
  const grounds = ['#2F6BFF', '#9B51E0', '#F08C28', '#00A878'];
  expect(grounds.map(isBright)).toEqual([false, false, true, true]);
});
