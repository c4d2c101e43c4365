import { isBright } from './isBright';

test('light card colors are bright, and dark ones are not', () => {
  const cardColors = ['#2F6BFF', '#9B51E0', '#F08C28', '#00A878'];
  expect(cardColors.map(isBright)).toEqual([false, false, true, true]);
});
