import { act, fireEvent, screen } from '@testing-library/react-native';

import { currentRoute, openScreen } from '../../../test/openScreen';
import type { Actions } from '../../api';
import { GET_PROFILE } from '../../core/actionTypes';
import { store } from '../../core/store';
import { NavigationService } from '../../shell/NavigationService';

const loaded = { userReducer: { userProfileLoaded: true } };
const typed = { DD: '15', MM: '01', YYYY: '2000' };

async function fillAndSave() {
  for (const [label, text] of Object.entries(typed)) {
    fireEvent.changeText(screen.getByLabelText(label), text);
  }
  fireEvent.press(screen.getByLabelText('Select your State'));
  fireEvent.press(await screen.findByText('Goa'));
  fireEvent.press(screen.getByRole('checkbox'));
  await act(async () => fireEvent.press(screen.getByText('SAVE CHANGES')));
}

test('the old age and state are restored if the server refuses new ones', async () => {
  const updateProfilePS = jest.fn(async () => false);
  const updateUserDataAction = jest.fn();
  await openScreen('QuickCheck', {
    user: { id: 1, name: 'Asha', state: '', dob: '' },
    store: loaded,
    actions: { updateProfilePS, updateUserDataAction },
  });
  const day = screen.getByLabelText('DD');
  expect(day).toHaveProp('keyboardType', 'numeric');
  fireEvent(day, 'blur');
  expect(screen.getByText('Please provide date')).toBeTruthy();
  await fillAndSave();

  expect(updateProfilePS).toHaveBeenCalledWith({
    name: 'Asha',
    email: '',
    gender: 'Male',
    state: 'GA',
    dob: new Date(2000, 0, 15, 6),
  });
  expect(updateUserDataAction).toHaveBeenLastCalledWith({ state: '', dob: '' });
  expect(currentRoute().name).toBe('QuickCheck');
});

test('day and month can be typed with one digit', async () => {
  await openScreen('QuickCheck', { user: { id: 1, state: '', dob: '' }, store: loaded });
  const day = screen.getByLabelText('DD');
  fireEvent.changeText(day, '5');
  fireEvent(day, 'blur');
  expect(day).toHaveDisplayValue('05');
  expect(screen.queryByText('Please enter valid date')).toBeNull();
});

test('the screen closes on return if saving ended while another one was open', async () => {
  let response = () => {};
  const updateProfilePS: Actions['updateProfilePS'] = async () => {
    await new Promise<void>((resolve) => (response = resolve));
    return true;
  };
  await openScreen('QuickCheck', {
    user: { id: 1, state: '', dob: '' },
    store: loaded,
    actions: { updateProfilePS, updateUserDataAction: jest.fn() },
  });
  await fillAndSave();
  await act(async () => NavigationService.navigate('StaticWebView', { title: '', webUrl: '' }));
  await act(async () => response());
  await act(() => new Promise((resolve) => setTimeout(resolve, 150)));
  expect(currentRoute().name).toBe('StaticWebView');
  await act(async () => NavigationService.goBack());
  expect(currentRoute().name).not.toBe('QuickCheck');
});

test('the screen closes if a profile that loads late contains age and state', async () => {
  await openScreen('QuickCheck', { user: { id: 1, state: '', dob: '' }, actions: {} });
  expect(screen.queryByText('SAVE CHANGES')).toBeNull();
  const userData = { state: 'KA', dob: '1994-08-12' };
  await act(async () => void store.dispatch({ type: GET_PROFILE, userData }));
  expect(currentRoute().name).not.toBe('QuickCheck');
});
