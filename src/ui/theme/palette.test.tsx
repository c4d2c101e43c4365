const metrics = (width: number, height: number) => ({ width, height, scale: 2, fontScale: 1 });

test.each([
  ['in portrait even if the phone is in landscape', metrics(800, 360), 360, 800],
  ['as wide as a phone on a tablet', metrics(800, 1280), 360, 800],
])('the layout is measured %s', (_case, screen, width, height) => {
  jest.resetModules();
  const { Dimensions } = require('react-native') as typeof import('react-native');
  Dimensions.set({ window: metrics(730, 336), screen });
  const { palette } = require('./palette') as typeof import('./palette');
  expect(palette).toMatchObject({
    windowWidth: width,
    windowHeight: height,
    screenWidth: width,
    screenHeight: height,
  });
});
