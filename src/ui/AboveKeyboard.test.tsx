import { act, render, screen } from '@testing-library/react-native';
import { DeviceEventEmitter, Text } from 'react-native';

import { AboveKeyboard } from './AboveKeyboard';

const { measure } = jest.requireActual<{ default: { measure: jest.Mock } }>(
  '@react-native/jest-preset/jest/MockNativeMethods',
).default;
const tell = (event: string) =>
  act(() => DeviceEventEmitter.emit(event, { endCoordinates: { screenY: 400, height: 352 } }));

test.each([
  ['down to the lower edge', 98, 654, 352],
  ['above a row that the keyboard covers', 98, 400, 98],
  ['above the keyboard', 0, 300, 0],
  ['on a screen that is still sliding in', 850, 654, 352],
])('it ends above the keyboard: %s', (_place, top, height, covered) => {
  measure.mockImplementation((response: (...frame: number[]) => void) =>
    response(0, 0, 360, height, 0, top),
  );
  render(
    <AboveKeyboard>
      <Text>SEND</Text>
    </AboveKeyboard>,
  );
  tell('keyboardDidShow');
  expect(screen.root).toHaveStyle({ paddingBottom: covered });
  tell('keyboardDidHide');
  expect(screen.root).toHaveStyle({ paddingBottom: 0 });
});
