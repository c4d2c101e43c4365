import { fireEvent, render, screen, within } from '@testing-library/react-native';
import { useState, type ComponentProps } from 'react';

import { InputBox } from './InputBox';

const onChange = jest.fn();
const field = () => screen.getByLabelText('Field');

/** Keeps the text, as screens do. */
function Form(props: ComponentProps<typeof InputBox>) {
  const [value, setValue] = useState('');
  return (
    <InputBox
      {...props}
      label="Field"
      name="field"
      value={value}
      onChange={(text, ...rest) => {
        setValue(text);
        onChange(text, ...rest);
      }}
    />
  );
}

beforeEach(() => onChange.mockClear());

test('tells each change once with its verdict', () => {
  render(<Form type="pan" />);
  fireEvent.changeText(field(), 'ABCDE1234');
  fireEvent.changeText(field(), 'ABCDE1234F');
  expect(onChange.mock.calls).toEqual([
    ['ABCDE1234', 'field', true],
    ['ABCDE1234F', 'field', false],
  ]);
});

test('a field that its own change leaves tells what was typed', () => {
  const onBlur = jest.fn();
  const leave = () => field().props.onBlur();
  render(<InputBox label="Field" type="date" onChange={leave} onBlur={onBlur} />);
  fireEvent.changeText(field(), '31');
  expect(onBlur).toHaveBeenCalledWith('31', '', false);
});

test('a team name takes no digit at its beginning', () => {
  render(<Form type="team_name" />);
  fireEvent.changeText(field(), '7');
  expect(onChange).not.toHaveBeenCalled();
  expect(field()).toHaveDisplayValue('');
});

test('shows an error exactly while the screen says so, with a text for blanks', () => {
  const texts = { validationError: 'Invalid name', emptyError: 'Enter a name' };
  render(<Form {...texts} min={4} />);
  fireEvent.changeText(field(), 'abc');
  fireEvent(field(), 'blur');
  expect(screen.queryByText('Invalid name')).toBeNull();
  // What screen readers watch. Android keeps it while it is empty.
  const watched = screen.UNSAFE_getByProps({
    accessibilityLiveRegion: 'polite',
    collapsable: false,
  });
  screen.rerender(<Form {...texts} min={4} showValidationError />);
  expect(within(watched).getByText('Invalid name')).toBeOnTheScreen();
  fireEvent.changeText(field(), '  ');
  expect(screen.getByText('Enter a name')).toBeOnTheScreen();
});

test('hides a password until asked, and a bank account always', () => {
  render(<Form type="password" />);
  fireEvent.press(screen.getByRole('button', { name: 'Show password' }));
  expect(field()).toHaveProp('secureTextEntry', false);
  fireEvent.press(screen.getByRole('button', { name: 'Hide password' }));
  expect(field()).toHaveProp('secureTextEntry', true);
  screen.rerender(<Form type="bank" />);
  expect(field()).toHaveProp('secureTextEntry', true);
  expect(screen.queryByRole('button')).toBeNull();
});
