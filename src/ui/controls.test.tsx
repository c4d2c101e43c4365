import { fireEvent, render, screen } from '@testing-library/react-native';

import { InputDropDown } from './forms/InputDropDown';
import { Radiobutton } from './forms/Radiobutton';
import { ToggleButton } from './forms/ToggleButton';
import { ChatIndicator } from './game/ChatIndicator';
import { AlertModal } from './overlays/AlertModal';
import { palette } from './theme/palette';
import { TouchableOpacityLongPress } from './touchables';

const states = [
  { value: 'KA', label: 'Karnataka' },
  { value: 'KL', label: 'Kerala' },
];

test.each([
  ['KL', 'Kerala'],
  ['XX', 'Select your State'],
  ['', 'Select your State'],
])('a drop-down field with the value "%s" shows "%s"', (defaultValue, text) => {
  render(
    <InputDropDown stateList={states} defaultValue={defaultValue} label="Select your State" />,
  );
  expect(screen.getByText(text)).toBeOnTheScreen();
});

test.each([
  [{ selectedTab: 1 }, palette.primary, false],
  [{ selectedTab: 2 }, palette.secondary, true],
  [{ from: 'private', selectedTab: true }, palette.secondary, true],
  [{ from: 'private', selectedTab: false }, palette.secondary, false],
] as const)('a toggle with %j has the right state and colour', (position, borderColor, checked) => {
  const change = jest.fn();
  render(<ToggleButton {...position} tabChange={change} />);
  const toggle = screen.getByRole('switch', { checked });
  expect(toggle).toHaveStyle({ borderColor });
  fireEvent.press(toggle);
  expect(change).toHaveBeenCalledTimes(1);
});

test('a radio button calls onChange with the opposite of its state', () => {
  const change = jest.fn();
  render(<Radiobutton label="Public" active onChange={change} />);
  fireEvent.press(screen.getByRole('radio', { name: 'Public', checked: true }));
  expect(change).toHaveBeenCalledWith(false);
});

test.each([
  [undefined, null],
  [-1, null],
  [0, '0'],
  [9, '9'],
  [10, '10+'],
])('the badge for %s unread chats reads %s', (unreadChats, text) => {
  render(<ChatIndicator unreadChats={unreadChats} />);
  if (text === null) expect(screen.toJSON()).toBeNull();
  else expect(screen.getByText(text)).toBeOnTheScreen();
});

test('screen readers can long-press, which needs an action on Android', () => {
  const [press, longPress] = [jest.fn(), jest.fn()];
  render(<TouchableOpacityLongPress onPress={press} onLongPress={longPress} />);
  const button = screen.getByRole('button');
  expect(button).toHaveProp('accessibilityActions', [{ name: 'longpress' }]);
  fireEvent(button, 'accessibilityAction');
  expect(longPress).toHaveBeenCalledTimes(1);
  expect(press).not.toHaveBeenCalled();
});

test('an alert calls only the action of the pressed button', () => {
  const [cancel, confirm] = [jest.fn(), jest.fn()];
  render(
    <AlertModal
      alertModalText="Leave?"
      cancelText="No"
      confirmText="Yes"
      cancelAction={cancel}
      confirmAction={confirm}
    />,
  );
  fireEvent.press(screen.getByRole('button', { name: 'Yes' }));
  expect([cancel, confirm].map((action) => action.mock.calls.length)).toEqual([0, 1]);
});
