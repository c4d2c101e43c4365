import { act, fireEvent, screen } from '@testing-library/react-native';

import { currentRoute, openScreen } from '../../../test/openScreen';
import { camera } from '../../../test/platform/camera';
import type { Actions } from '../../api';
import { createClubRoom } from '../../api/chat/clubRooms';

jest.mock('../../api/chat/clubRooms', () => ({ createClubRoom: jest.fn(async () => {}) }));

const type = (label: string, text: string) =>
  fireEvent.changeText(screen.getByLabelText(label), text);
const press = (name: string) =>
  act(async () => {
    fireEvent.press(screen.getByRole('button', { name }));
  });
const isDisabled = (name: string): boolean =>
  screen.getByRole('button', { name }).props.accessibilityState?.disabled ?? false;

const checkClubName: Actions['checkClubName'] = async (name, onResult) => {
  if (name === 'GullyGang') onResult(404);
};

test('a new club needs an available name, a description and a picture', async () => {
  const createClub = jest.fn<Promise<void>, Parameters<Actions['createClub']>>(
    async (_plan, onDone) => onDone(200, { id: 9 }),
  );
  await openScreen('Clubs', {
    user: { id: 1, level: 5 },
    store: { socialReducer: { clubList: [], myGraphqlId: 'g1', userClubLoaded: true } },
    actions: { checkClubName, createClub },
  });
  fireEvent.press(screen.getByRole('tab', { name: 'Create' }));
  await act(async () => {});
  type('Enter Club description', 'WeFly');
  type('Enter Club Name', 'GullyGang');
  await act(async () => {});
  screen.getByText('Clubname is not available');
  type('Enter Club Name', 'Rocketeers');
  expect(isDisabled('CREATE CLUB')).toBe(true);

  // Photos from browsers have neither a file nor a name.
  camera.capture.mockResolvedValueOnce({ uri: 'data:image/jpeg;base64,/9j/4A', base64: '/9j/4A' });
  await press('Upload club dp');
  await press('Take photo');
  await press('CREATE CLUB');
  expect(createClub.mock.calls[0]?.[0]).toMatchObject({
    club_name: 'Rocketeers',
    description: 'WeFly',
    permission: 0,
    file_name: 'photo.jpg',
    is_base64: true,
    dp: expect.stringMatching(/^data:image/),
  });
  expect(createClubRoom).toHaveBeenCalledWith({ chatUserId: 'g1', userId: 1, clubId: 9 });
  expect(currentRoute()).toEqual({ name: 'ClubDetail', params: { clubId: 9, JoinClub: true } });
});

test('a member must leave the club before creating another one', async () => {
  const userClub = [{ id: 9, club_name: 'Rocketeers' }];
  await openScreen('Clubs', {
    user: { id: 1, level: 5 },
    store: { socialReducer: { clubList: [], userClubLoaded: true, userClub } },
    actions: {},
  });
  fireEvent.press(screen.getByRole('tab', { name: 'Create' }));
  await act(async () => {});
  screen.getByText(/You are in Rocketeers already/);
  expect(screen.queryByLabelText('Enter Club Name')).toBeNull();
});

test('an edited club is saved without unchanged names, which count as available', async () => {
  const editClub = jest.fn();
  const club = { clubId: 9, clubName: 'GullyGang', description: 'We fly', clubDp: 'club.png' };
  await openScreen('EditClub', {
    params: { ...club, permission: true },
    user: { id: 1, level: 1 },
    actions: { checkClubName, editClub },
  });
  expect(isDisabled('SAVE CHANGES')).toBe(true);
  fireEvent(screen.getByLabelText('Enter Club Name'), 'blur');
  type('Enter Club description', 'WeDive');
  await act(async () => {});
  await press('SAVE CHANGES');
  expect(editClub.mock.calls[0]?.[0]).toEqual({
    club_id: 9,
    description: 'WeDive',
    dp: 'club.png',
    is_base64: false,
    file_name: '',
  });
  expect(currentRoute().name).toBe('ClubDetail');
});
