import { act, render, screen } from '@testing-library/react-native';
import { DeviceEventEmitter, Text } from 'react-native';

import { AboveKeyboard } from './AboveKeyboard';

const { measure } = jest.requireActual<{ default: { measure: jest.Mock } }>(
  '@react-native/jest-preset/jest/MockNativeMethods',
).default;
const emit = (event: string) =>
  act(() => DeviceEventEmitter.emit(event, { endCoordinates: { screenY: 400, height: 352 } }));

test.each([
  ['at the bottom of the screen', 98, 654, 352],
  ['above a footer that the keyboard covers', 98, 400, 98],
  ['above the keyboard already', 0, 300, 0],
  ['on a screen that still slides in', 850, 654, 352],
])('content ends above the keyboard if it is %s', (_place, top, height, covered) => {
  measure.mockImplementation((response: (...frame: number[]) => void) =>
    response(0, 0, 360, height, 0, top),
  );
  render(
    <AboveKeyboard>
      <Text>SEND</Text>
    </AboveKeyboard>,
  );
  emit('keyboardDidShow');
  expect(screen.root).toHaveStyle({ paddingBottom: covered });
  emit('keyboardDidHide');
  expect(screen.root).toHaveStyle({ paddingBottom: 0 });
});
