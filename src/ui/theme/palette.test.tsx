import { Dimensions } from 'react-native';

const metrics = (width: number, height: number) => ({ width, height, scale: 2, fontScale: 1 });

test('dimensions are measured in portrait even if the phone is in landscape', () => {
  Dimensions.set({ window: metrics(730, 336), screen: metrics(800, 360) });
  const { palette } = require('./palette') as typeof import('./palette');
  expect(palette).toMatchObject({
    windowWidth: 360,
    windowHeight: 800,
    screenWidth: 360,
    screenHeight: 800,
  });
});
