import { act, fireEvent, screen } from '@testing-library/react-native';

import { openScreen } from '../../../test/openScreen';

const contactUs = jest.fn(async () => false);
const send = () =>
  act(async () => {
    fireEvent.press(screen.getByRole('button', { name: 'SEND' }));
  });
const write = (label: string, text: string) => {
  fireEvent.changeText(screen.getByLabelText(label), text);
  fireEvent(screen.getByLabelText(label), 'blur');
};

beforeEach(() => contactUs.mockClear());

test('a message is sent once it is complete, and again after a failure', async () => {
  await openScreen('ContactTellUs', {
    params: { title: 'Withdrawal' },
    user: { email: '' },
    actions: { contactUs },
  });
  await send();
  screen.getByText('Please enter your email id');
  screen.getByText('Please enter a message');
  write('Enter Your Email ID', 'asha@');
  write('Enter your message', 'Where is it?');
  await send();
  screen.getByText('Enter a valid email id');
  expect(contactUs).not.toHaveBeenCalled();

  write('Enter Your Email ID', 'asha@mail.example');
  // On phones, tapping the button does not blur the field.
  fireEvent.changeText(screen.getByLabelText('Enter your message'), '  ');
  await send();
  screen.getByText('Please enter a message');
  expect(contactUs).not.toHaveBeenCalled();

  write('Enter your message', 'Where is it?');
  await send();
  await send();
  const form = { email: 'asha@mail.example', reason: 'Withdrawal', message: 'Where is it?' };
  expect(contactUs.mock.calls).toEqual([[form], [form]]);
});

test('a message without a title is sent with the reason "Others"', async () => {
  await openScreen('ContactTellUs', {
    user: { email: 'asha@mail.example' },
    actions: { contactUs },
  });
  write('Enter your message', 'Hm');
  await send();
  const form = { email: 'asha@mail.example', reason: 'Others', message: 'Hm' };
  expect(contactUs).toHaveBeenCalledWith(form);
});

test('a known email address is locked, but the one from the params is sent', async () => {
  await openScreen('ContactTellUs', {
    params: { title: 'Wallet', email: 'other@mail.example' },
    user: { email: 'asha@mail.example' },
    actions: { contactUs },
  });
  expect(screen.getByDisplayValue('asha@mail.example')).toBeDisabled();
  write('Enter your message', 'Hm');
  await send();
  expect(contactUs).toHaveBeenCalledWith({
    email: 'other@mail.example',
    reason: 'Wallet',
    message: 'Hm',
  });
});
