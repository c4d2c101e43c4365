import { act, renderHook } from '@testing-library/react-native';

import { type Navigation, NavigationContext } from '../../shell/NavigationService';
import { POLL_INTERVAL, useLoad } from './useLoad';

type Options = Parameters<typeof useLoad>[1];

let isFocused: boolean;
const listeners = new Set<() => void>();
const navigation = {
  isFocused: () => isFocused,
  addListener: (_: string, listener: () => void) => {
    listeners.add(listener);
    return { remove: () => listeners.delete(listener) };
  },
} as unknown as Navigation;

const setFocused = (value: boolean) =>
  act(async () => {
    isFocused = value;
    listeners.forEach((listener) => listener());
  });
const pass = (seconds: number) => act(() => jest.advanceTimersByTimeAsync(seconds * 1000));

async function open<Data>(load: () => Promise<Data | false | undefined>, options?: Options) {
  const hook = renderHook((props: Options) => useLoad(load, props), {
    initialProps: options,
    wrapper: ({ children }) => <NavigationContext value={navigation}>{children}</NavigationContext>,
  });
  await act(async () => {});
  return hook;
}

beforeEach(() => {
  jest.useFakeTimers();
  jest.spyOn(Math, 'random').mockReturnValue(1);
  isFocused = true;
});

test('data is loaded again on focus, and survives later failures', async () => {
  const load = jest.fn<Promise<string | undefined>, []>().mockResolvedValueOnce('first');
  const { result } = await open(load);
  expect(result.current).toMatchObject({ data: 'first', isLoading: false, isError: false });

  await setFocused(false);
  await pass(60);
  expect(load).toHaveBeenCalledTimes(1);
  await setFocused(true);
  expect(load).toHaveBeenCalledTimes(2);
  expect(result.current).toMatchObject({ data: 'first', isError: false });
});

test('a failed poll is repeated before the interval has passed', async () => {
  const load = jest.fn(async () => true).mockRejectedValueOnce(new Error('Lost'));
  const { result } = await open(load, { refetchInterval: POLL_INTERVAL });
  expect(result.current).toMatchObject({ data: undefined, isLoading: false, isError: true });
  await pass(10);
  expect(result.current).toMatchObject({ data: true, isError: false });
  await pass(29);
  expect(load).toHaveBeenCalledTimes(2);
  await pass(1);
  expect(load).toHaveBeenCalledTimes(3);
});

test('after a change of deps, the response for the old ones is dropped', async () => {
  const responses: ((data: string) => void)[] = [];
  const load = () => new Promise<string>((resolve) => responses.push(resolve));
  const { result, rerender } = await open(load, { deps: [1] });
  void result.current.refetch();
  rerender({ deps: [2] });
  expect(responses).toHaveLength(3);
  await act(async () => responses[2]!('new'));
  await act(async () => responses.slice(0, 2).forEach((respond) => respond('old')));
  expect(result.current.data).toBe('new');
  rerender({ deps: [3] });
  expect(result.current).toMatchObject({ data: undefined, isLoading: true });
});

test('without refetchOnFocus, data is loaded once for the same deps', async () => {
  const load = jest.fn(async () => 'data');
  const { rerender } = await open(load, { deps: [1], refetchOnFocus: false });
  await setFocused(false);
  await setFocused(true);
  expect(load).toHaveBeenCalledTimes(1);
  rerender({ deps: [2], refetchOnFocus: false });
  expect(load).toHaveBeenCalledTimes(2);
  rerender({ deps: [3], refetchOnFocus: false, enabled: false });
  expect(load).toHaveBeenCalledTimes(2);
});

test('several loads are loaded once all have succeeded, and only failed ones are repeated', async () => {
  const works = jest.fn(async () => true);
  const failsOnce = jest.fn(async () => true).mockResolvedValueOnce(false);
  const { result } = renderHook(() => useLoad([works, failsOnce]));
  await act(async () => {});
  expect(result.current).toMatchObject({ data: undefined, isError: true });
  await pass(10);
  expect(result.current).toMatchObject({ data: true, isError: false });
  expect([works, failsOnce].map((load) => load.mock.calls.length)).toEqual([1, 2]);
});
