import { getThemeForAuto } from './getThemeForAuto';

afterEach(() => jest.useRealTimers());

test.each([
  ['05:59', 'dark'],
  ['06:00', 'light'],
  ['17:59', 'light'],
  ['18:00', 'dark'],
])('at %s, the automatic theme is %s', (time, theme) => {
  jest.useFakeTimers().setSystemTime(new Date(`2026-03-01T${time}:00`));
  expect(getThemeForAuto()).toBe(theme);
});
