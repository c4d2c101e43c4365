import { act, fireEvent, screen } from '@testing-library/react-native';

import { here, openScreen } from '../../../test/openScreen';

const typed = { DD: '15', MM: '01', YYYY: '2000' };

test('a save that the server refuses opens no gate', async () => {
  const updateProfilePS = jest.fn(async () => {});
  const updateUserDataAction = jest.fn();
  await openScreen('QuickCheck', {
    user: { id: 1, state: '', dob: '' },
    actions: { updateProfilePS, updateUserDataAction },
  });
  fireEvent(screen.getByLabelText('DD'), 'blur');
  expect(screen.getByText('Please provide date')).toBeTruthy();
  for (const [label, text] of Object.entries(typed)) {
    fireEvent.changeText(screen.getByLabelText(label), text);
  }
  fireEvent.press(screen.getByLabelText('Select your State'));
  fireEvent.press(await screen.findByText('Goa'));
  fireEvent.press(screen.getByRole('checkbox'));
  await act(async () => fireEvent.press(screen.getByText('SAVE CHANGES')));

  expect(updateProfilePS).toHaveBeenCalledWith(
    expect.objectContaining({ state: 'GA', gender: 'Male' }),
    expect.any(Function),
  );
  expect(updateUserDataAction).toHaveBeenLastCalledWith({ state: '', dob: '' });
  expect(here().name).toBe('QuickCheck');
});
