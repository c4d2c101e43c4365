import { fireEvent, render, screen, within } from '@testing-library/react-native';
import { useState, type ComponentProps } from 'react';

import { InputBox } from './InputBox';

const onChange = jest.fn();
const field = () => screen.getByLabelText('Field');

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

test('reports each change once, and whether the text breaks the rules', () => {
  render(<Form type="pan" />);
  fireEvent.changeText(field(), 'ABCDE1234');
  fireEvent.changeText(field(), 'ABCDE1234F');
  expect(onChange.mock.calls).toEqual([
    ['ABCDE1234', 'field', true],
    ['ABCDE1234F', 'field', false],
  ]);
});

test('copied codes lose their spaces before they are cut, and emails those around them', () => {
  render(<Form type="pan" maxLength={10} />);
  fireEvent.changeText(field(), ' ABCDE 1234 F.');
  expect(onChange).toHaveBeenLastCalledWith('ABCDE1234F', 'field', false);
  fireEvent.changeText(field(), 'XABCDE1234F');
  expect(field()).toHaveDisplayValue('ABCDE1234F');
  expect(onChange).toHaveBeenCalledTimes(1);
  fireEvent.changeText(field(), 'VWXYZ1234F.');
  expect(field()).toHaveDisplayValue('VWXYZ1234F');
  screen.rerender(<Form type="email" />);
  fireEvent.changeText(field(), 'asha@mail.com ');
  expect(onChange).toHaveBeenLastCalledWith('asha@mail.com', 'field', false);
  fireEvent.changeText(field(), 'my asha@mail.com');
  expect(onChange).toHaveBeenLastCalledWith('my asha@mail.com', 'field', true);
  screen.rerender(<Form type="mobile" />);
  fireEvent.changeText(field(), '९८७६५४३२१०');
  expect(onChange).toHaveBeenLastCalledWith('9876543210', 'field', false);
  screen.rerender(<Form type="promo" />);
  fireEvent.changeText(field(), '\u2068SUPER२५\u2069');
  expect(onChange).toHaveBeenLastCalledWith('SUPER25', 'field', false);
});

test('a field that loses the focus during its own change reports the new text', () => {
  const onBlur = jest.fn();
  const leave = () => field().props.onBlur();
  render(<InputBox label="Field" type="date" onChange={leave} onBlur={onBlur} />);
  fireEvent.changeText(field(), '31');
  expect(onBlur).toHaveBeenCalledWith('31', '', false);
});

test('a team name cannot start with a digit', () => {
  render(<Form type="team_name" />);
  fireEvent.changeText(field(), '7');
  expect(onChange).not.toHaveBeenCalled();
  expect(field()).toHaveDisplayValue('');
});

test('shows an error only if told to, with a separate text for an empty field', () => {
  const texts = { validationError: 'Invalid name', emptyError: 'Enter a name' };
  render(<Form {...texts} min={4} />);
  fireEvent.changeText(field(), 'abc');
  fireEvent(field(), 'blur');
  expect(screen.queryByText('Invalid name')).toBeNull();
  // The live region that screen readers watch. Android keeps it although it is empty.
  const watched = screen.UNSAFE_getByProps({
    accessibilityLiveRegion: 'polite',
    collapsable: false,
  });
  screen.rerender(<Form {...texts} min={4} showValidationError />);
  expect(within(watched).getByText('Invalid name')).toBeOnTheScreen();
  fireEvent.changeText(field(), '  ');
  expect(screen.getByText('Enter a name')).toBeOnTheScreen();
});

test('masks a password until the user shows it, and a bank account always', () => {
  render(<Form type="password" />);
  fireEvent.press(screen.getByRole('button', { name: 'Show password' }));
  expect(field()).toHaveProp('secureTextEntry', false);
  fireEvent.press(screen.getByRole('button', { name: 'Hide password' }));
  expect(field()).toHaveProp('secureTextEntry', true);
  screen.rerender(<Form type="bank" />);
  expect(field()).toHaveProp('secureTextEntry', true);
  expect(screen.queryByRole('button')).toBeNull();
});
