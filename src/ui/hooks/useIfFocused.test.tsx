import { renderHook } from '@testing-library/react-native';

import { type Navigation, NavigationContext } from '../../shell/NavigationService';
import { useIfFocused } from './useIfFocused';

let isFocused: boolean;
const navigation = { isFocused: () => isFocused } as Navigation;

/** Wraps callbacks while the input is "482", and while its next digit is being typed. */
function setUp() {
  isFocused = true;
  const { result, rerender, unmount } = renderHook(useIfFocused<string>, {
    initialProps: '482',
    wrapper: ({ children }) => <NavigationContext value={navigation}>{children}</NavigationContext>,
  });
  const callback = jest.fn();
  const [ifFocused, cancelPending] = result.current;
  return {
    callback,
    respond: ifFocused(callback),
    respondToNextInput: ifFocused(callback, '4821'),
    type: rerender,
    unmount,
    cancelPending,
  };
}
type Setup = ReturnType<typeof setUp>;

test.each<[string, (setup: Setup) => void, number]>([
  ['runs if nothing has changed', () => {}, 1],
  ['is dropped if the input has changed', ({ type }) => type('4822'), 0],
  ['runs if the input was restored', ({ type }) => ['4822', '482'].forEach(type), 1],
  ['is dropped if another screen has the focus', () => (isFocused = false), 0],
  ['is dropped after unmounting', ({ unmount }) => unmount(), 0],
  ['is dropped after cancelPending()', ({ cancelPending }) => cancelPending(), 0],
])('a callback %s', (_, change, times) => {
  const setup = setUp();
  change(setup);
  setup.respond();
  expect(setup.callback).toHaveBeenCalledTimes(times);
});

test('a callback can wait for input that the same tap has just entered', () => {
  const { callback, respondToNextInput, type } = setUp();
  respondToNextInput();
  expect(callback).not.toHaveBeenCalled();
  type('4821');
  respondToNextInput();
  expect(callback).toHaveBeenCalledTimes(1);
});
