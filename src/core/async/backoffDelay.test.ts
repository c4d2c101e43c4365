import { backoffDelay } from './backoffDelay';

const pauses = (random: number) => {
  jest.spyOn(Math, 'random').mockReturnValue(random);
  return [1, 2, 3, 4, 2000].map((failures) => backoffDelay(failures, 10_000));
};

afterEach(() => jest.restoreAllMocks());

test('the delay doubles up to a minute, and is shortened randomly by up to half', () => {
  expect(pauses(1)).toEqual([10_000, 20_000, 40_000, 60_000, 60_000]);
  expect(pauses(0)).toEqual([5_000, 10_000, 20_000, 30_000, 30_000]);
});
