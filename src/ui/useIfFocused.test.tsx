import { renderHook } from '@testing-library/react-native';

import { type Navigation, NavigationContext } from '../shell/NavigationService';
import { useIfFocused } from './useIfFocused';

let isFocused: boolean;
const navigation = { isFocused: () => isFocused } as Navigation;

/** Somebody asks about the code "482" while typing its last digit. */
function ask() {
  isFocused = true;
  const { result, rerender, unmount } = renderHook(useIfFocused<string>, {
    initialProps: '482',
    wrapper: ({ children }) => <NavigationContext value={navigation}>{children}</NavigationContext>,
  });
  const act = jest.fn();
  const [wanted, forget] = result.current;
  return {
    act,
    answer: wanted(act),
    answerToNext: wanted(act, '4821'),
    type: rerender,
    leave: unmount,
    forget,
  };
}
type Asked = ReturnType<typeof ask>;

test.each<[string, (asked: Asked) => void, number]>([
  ['nothing has changed', () => {}, 1],
  ['the input has changed', ({ type }) => type('4822'), 0],
  ['the input is there again', ({ type }) => ['4822', '482'].forEach(type), 1],
  ['another screen covers this one', () => (isFocused = false), 0],
  ['the screen is gone', ({ leave }) => leave(), 0],
  ['another try has succeeded', ({ forget }) => forget(), 0],
])('%s, then the answer comes', (_, happens, times) => {
  const asked = ask();
  happens(asked);
  asked.answer();
  expect(asked.act).toHaveBeenCalledTimes(times);
});

test('an answer can be about what the same tap has just entered', () => {
  const { act, answerToNext, type } = ask();
  answerToNext();
  expect(act).not.toHaveBeenCalled();
  type('4821');
  answerToNext();
  expect(act).toHaveBeenCalledTimes(1);
});
