import { act, fireEvent, screen } from '@testing-library/react-native';

import { currentRoute, openScreen } from '../../../test/openScreen';
import { gallery } from '../../../test/platform/gallery';
import type { Actions } from '../../api';
import { GET_PROFILE } from '../../core/actionTypes';
import type { UserData } from '../../core/records/user';
import { store } from '../../core/store';
import { dispatchBackPress } from '../../ui/hooks/useBackButton';

const asha: UserData = {
  id: 7,
  name: 'Asha',
  email: 'asha@zorvani.example',
  email_verified: true,
  state: 'KA',
  dob: '1994-08-12',
  is_password_availabe: true,
};

async function open(user: UserData, actions: Partial<Actions> = {}) {
  await openScreen('EditProfile', {
    user: { ...asha, ...user },
    store: { userReducer: { userProfileLoaded: true } },
    actions,
  });
}
const type = (label: string, text: string) =>
  fireEvent.changeText(screen.getByLabelText(label), text);
const press = (text: string) => act(async () => fireEvent.press(screen.getByText(text)));
const pickPhoto = async (name: string) => {
  await act(async () => fireEvent.press(screen.getByLabelText('Change photo')));
  gallery.pick.mockResolvedValueOnce({ uri: `file:///cache/${name}`, base64: 'AAAA' });
  await press(' UPLOAD ');
};
const isOpen = () => currentRoute().name === 'EditProfile';

test('changes that could not be saved are sent again with the photo', async () => {
  const updateProfile = jest
    .fn<Promise<boolean>, Parameters<Actions['updateProfile']>>()
    .mockResolvedValueOnce(false)
    .mockResolvedValueOnce(true);
  await open({}, { updateProfile });
  await press('SAVE CHANGES');
  expect(updateProfile).not.toHaveBeenCalled();

  await pickPhoto('face.jpg');
  type('Your Full name', 'Asha V');
  await press('SAVE CHANGES');
  expect(isOpen()).toBe(true);
  await press('SAVE CHANGES');
  expect(updateProfile.mock.calls[1]?.[0]).toMatchObject({
    name: 'Asha V',
    profile_image: 'data:image/jpeg;base64,AAAA',
    file_name: 'face.jpg',
  });
  expect(isOpen()).toBe(false);
});

test.each([
  ['a profile', 'typed', () => type('Your Full name', 'Asha Verulkar')],
  ['a profile', 'picked as a photo', () => pickPhoto('new.jpg')],
  ['a password', 'typed', () => type('Your Full name', 'Asha Verulkar')],
])('while %s is being saved, changes that are %s keep the screen open', async (what, _, change) => {
  let finish = () => {};
  const save = async () => {
    await new Promise<void>((resolve) => (finish = resolve));
    return true;
  };
  await open({}, { updateProfile: save, changePassword: save });
  if (what === 'a profile') {
    await pickPhoto('old.jpg');
    await press('SAVE CHANGES');
  } else {
    type('Old Password', 'zorvani1');
    type('New Password', 'zorvani2');
    await press('CHANGE PASSWORD');
  }
  await change();
  await act(async () => finish());
  expect(isOpen()).toBe(true);
});

test('untouched fields follow changes that were made elsewhere', async () => {
  const updateProfile = jest.fn();
  await open({}, { updateProfile });
  type('DD', '13');
  const userData = { name: 'Asha Verulkar', state: 'MH' };
  await act(async () => store.dispatch({ type: GET_PROFILE, userData }));
  await press('SAVE CHANGES');
  screen.getByDisplayValue('Asha Verulkar');
  expect(updateProfile.mock.calls[0]?.[0]).toEqual({
    name: 'Asha Verulkar',
    email: 'asha@zorvani.example',
    gender: 'Male',
    state: 'MH',
    dob: new Date(1994, 7, 13, 6),
  });
  type('DD', '12');
  act(() => void dispatchBackPress());
  expect(isOpen()).toBe(false);
});

test.each([
  [{ name: '' }, 'Name cannot be empty'],
  [{ state: '' }, 'Please select your state'],
  [{ email: '', email_verified: false }, 'Please enter your email id'],
])('a profile with %j is not saved', async (user, message) => {
  const updateProfile = jest.fn();
  await open(user, { updateProfile });
  type('YYYY', '1995');
  await press('SAVE CHANGES');
  screen.getByText(message);
  expect(updateProfile).not.toHaveBeenCalled();
});

test('birthdays of users under 18 and impossible dates are not saved', async () => {
  const updateProfile = jest.fn();
  await open({}, { updateProfile });
  type('YYYY', String(new Date().getFullYear() - 17));
  screen.getByText(/above 18 years/);
  await press('SAVE CHANGES');
  type('YYYY', '1994');
  type('DD', '31');
  type('MM', '02');
  screen.getByText('Please enter valid date');
  await press('SAVE CHANGES');
  expect(updateProfile).not.toHaveBeenCalled();
});

test('leaving with unsaved changes asks for confirmation', async () => {
  await open({}, { changePassword: async () => true });
  type('Your Full name', 'Asha V');
  type('Old Password', 'set at sign-up');
  type('New Password', 'not any more');
  await press('CHANGE PASSWORD');
  screen.getByText(/^Blank space/);
  type('New Password', 'zorvani2');
  await press('CHANGE PASSWORD');
  expect(isOpen()).toBe(true);
  expect(screen.getByLabelText('Old Password').props.value).toBe('');

  act(() => void dispatchBackPress());
  await press('NO');
  expect(isOpen()).toBe(true);
  act(() => void dispatchBackPress());
  await press('YES, GO BACK');
  expect(isOpen()).toBe(false);
});
