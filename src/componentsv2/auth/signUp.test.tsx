import { act, fireEvent, screen } from '@testing-library/react-native';

import { currentRoute, openScreen } from '../../../test/openScreen';
import { get } from '../../api/http/request';
import * as t from '../../core/actionTypes';
import { referralStepKey } from '../../core/storage/referralStep';
import { appStorage } from '../../core/storage/storage';
import { store } from '../../core/store';

jest.mock('../../api/http/request', () => ({
  ...jest.requireActual<object>('../../api/http/request'),
  get: jest.fn(),
}));

const mockProposedCode = (referral_code: string) =>
  jest
    .mocked(get)
    .mockResolvedValue({ ok: true, failed: false, status: 200, data: { referral_code } });
const actions = {
  addAcquisitionSource: jest.fn(),
  addProfileFields: jest.fn(),
  checkTeamName: jest.fn(),
  newReferralCode: jest.fn(),
  verifyState: jest.fn(),
};
const slidingUp = (name: string) => ({ name, params: { transition: 'bottomTransition' } });

const advance = (milliseconds: number) => act(() => jest.advanceTimersByTime(milliseconds));
const press = (name: string) => fireEvent.press(screen.getByRole('button', { name }));
const respond = (onResponse: (response?: unknown) => void, answer?: unknown) =>
  act(() => onResponse(answer));
const isBusy = (name: string) => screen.queryByRole('button', { name, busy: true }) !== null;

beforeEach(() => {
  jest.useFakeTimers();
  jest.clearAllMocks();
  mockProposedCode('');
});

test('a team name is checked after a pause, and submitting it opens the next step', async () => {
  await openScreen('TeamName', { actions });
  const field = screen.getByLabelText('Enter your nick name');
  press('NEXT');
  screen.getByText('Please enter username to proceed');
  fireEvent.changeText(field, 'Gully');
  advance(499);
  fireEvent.changeText(field, 'GullyXI');
  advance(500);
  expect(actions.checkTeamName.mock.calls.map(([name]) => name as string)).toEqual(['GullyXI']);

  advance(1200);
  press('NEXT');
  expect(isBusy('NEXT')).toBe(true);
  const [fields, onResponse] = actions.addProfileFields.mock.lastCall ?? [];
  expect(fields).toEqual({ team_name: 'GullyXI' });
  await act(async () => onResponse({ data: { team_name: 'GullyXI' } }));
  expect(currentRoute()).toEqual(slidingUp('ReferralCode'));
  advance(2000);
  expect(isBusy('NEXT')).toBe(false);
});

test('NEXT waits for a team name that is being checked', async () => {
  await openScreen('TeamName', { actions });
  const enter = async (name: string, suggestions?: string[]) => {
    actions.checkTeamName.mockImplementationOnce(async (_, onResponse) => {
      await new Promise((resolve) => setTimeout(resolve, 300));
      onResponse({ suggestions });
    });
    fireEvent.changeText(screen.getByLabelText('Enter your nick name'), name);
    press('NEXT');
    expect(isBusy('NEXT')).toBe(true);
    expect(actions.addProfileFields).not.toHaveBeenCalled();
    await act(() => jest.advanceTimersByTimeAsync(300));
    advance(0);
  };
  await enter('Gully', ['GullyXI']);
  screen.getByText('Username is not available');
  expect(actions.addProfileFields).not.toHaveBeenCalled();
  advance(1200);
  // The field checks again after a pause in typing.
  respond(actions.checkTeamName.mock.lastCall?.[1], { suggestions: ['GullyXI'] });
  press('NEXT');
  // In the field, and in the toast of the button.
  expect(screen.getAllByText('Username is not available')).toHaveLength(2);
  advance(1200);
  await enter('GullyXI');
  expect(actions.addProfileFields.mock.lastCall?.[0]).toEqual({ team_name: 'GullyXI' });
});

test("the proposed referral code does not replace typed text, a link's code does", async () => {
  mockProposedCode('AshaXI');
  await openScreen('ReferralCode', {
    actions,
    store: { userReducer: { referral: 'OldFriend' } },
  });
  expect(screen.getByLabelText('Enter referral code')).toHaveProp('value', 'AshaXI');
  screen.unmount();

  let propose: (response: Awaited<ReturnType<typeof get>>) => void = () => {};
  jest.mocked(get).mockReturnValue(new Promise((resolve) => (propose = resolve)));
  await openScreen('ReferralCode', { actions });
  const field = screen.getByLabelText('Enter referral code');
  fireEvent.changeText(field, 'Gul');
  await act(async () =>
    propose({ ok: true, failed: false, status: 200, data: { referral_code: 'AshaXI' } }),
  );
  expect(field).toHaveProp('value', 'Gul');

  act(() => void store.dispatch({ type: t.REFERRAL, referral: 'NewFriend' }));
  expect(field).toHaveProp('value', 'NewFriend');
});

test('NEXT continues after three seconds without a response to the check', async () => {
  await openScreen('TeamName', { actions });
  const type = (name: string) =>
    fireEvent.changeText(screen.getByLabelText('Enter your nick name'), name);
  type('Gully');
  press('NEXT');
  expect(isBusy('NEXT')).toBe(true);
  type('GullyXI');
  expect(isBusy('NEXT')).toBe(false);
  advance(3000);
  expect(actions.addProfileFields).not.toHaveBeenCalled();

  type('GullyKing');
  press('NEXT');
  advance(2999);
  expect(actions.addProfileFields).not.toHaveBeenCalled();
  advance(1);
  expect(actions.addProfileFields.mock.lastCall?.[0]).toEqual({ team_name: 'GullyKing' });
});

test('a referral code is submitted after its check, or after a timeout', async () => {
  await openScreen('ReferralCode', { actions });
  const type = (code: string) =>
    fireEvent.changeText(screen.getByLabelText('Enter referral code'), code);
  const response = (message?: string) =>
    respond(actions.checkTeamName.mock.lastCall?.[1], message && { message });
  const getSentCodes = () => actions.newReferralCode.mock.calls.map(([body]) => body.referral_code);

  // With a space at the end.
  type('AshaXI ');
  press("LET'S PLAY");
  advance(500);
  expect([isBusy("LET'S PLAY"), getSentCodes()]).toEqual([true, []]);
  response('Team Name Not Available');
  advance(0);
  expect(getSentCodes()).toEqual(['AshaXI']);
  respond(actions.newReferralCode.mock.lastCall?.[2]);
  expect(isBusy("LET'S PLAY")).toBe(false);

  type('Nobody');
  press("LET'S PLAY");
  response('Team Name Available');
  advance(500);
  expect([isBusy("LET'S PLAY"), getSentCodes()]).toEqual([false, ['AshaXI']]);
  press("LET'S PLAY");
  expect(screen.getAllByText('referral is not available')).toHaveLength(2);

  type('GullyXI');
  press("LET'S PLAY");
  const checks = actions.checkTeamName.mock.calls.length;
  advance(2000);
  press("LET'S PLAY");
  advance(1000);
  press("LET'S PLAY");
  expect(getSentCodes()).toEqual(['AshaXI', 'GullyXI']);
  expect(actions.checkTeamName).toHaveBeenCalledTimes(checks);
});

test('SKIP ignores the second tap of a double tap on the previous step', async () => {
  await openScreen('ReferralCode', { actions });
  advance(300);
  press('SKIP');
  expect(currentRoute().name).toBe('ReferralCode');
  advance(400);
  press('SKIP');
  expect(currentRoute().name).toBe('MatchesList');
});

test('the step stays open if the app is swiped away, until the user leaves it', async () => {
  const readStep = () => appStorage.get(referralStepKey);
  const open = (id?: number) =>
    openScreen('ReferralCode', { actions, store: { userReducer: { userData: { id } } } });
  await open();
  expect(await readStep()).toBeNull();
  screen.unmount();
  await open(5);
  screen.unmount();
  expect(await readStep()).toBe('open');
  await open(5);
  advance(700);
  press('SKIP');
  expect(await readStep()).toBeNull();
});

test('a restricted state is refused, another one is submitted', async () => {
  await openScreen('SelectState', {
    actions,
    user: { mobile_number: '9876543210' },
    store: { userReducer: { restrictedStates: { image: 0, restricted_states: ['AS'] } } },
  });
  const pick = (state: string) => {
    fireEvent.press(screen.getByRole('combobox'));
    press(state);
  };
  pick('Assam');
  press('Okay');
  press('NEXT');
  expect(actions.verifyState).not.toHaveBeenCalled();
  pick('Kerala');
  await act(async () => press('NEXT'));
  expect(actions.verifyState).toHaveBeenCalledWith('KL', '9876543210', expect.any(Function));
  expect(isBusy('NEXT')).toBe(false);
});

test('a photo is uploaded immediately, an avatar with NEXT', async () => {
  await openScreen('UploadProfile', { actions });
  press('Take a photo');
  await act(async () => fireEvent.press(screen.getAllByLabelText('Take photo')[0]!));
  expect(actions.addProfileFields.mock.lastCall?.[0]).toEqual({
    profile_image: 'data:image/jpeg;base64,c2hvdA==',
    file_name: 'shot.jpg',
    is_base64: true,
  });
  press('NEXT');
  const [fields, onResponse] = actions.addProfileFields.mock.lastCall ?? [];
  expect(fields).toMatchObject({ file_name: 'default.png', is_base64: false });
  respond(onResponse, { data: {} });
  expect(currentRoute().name).toBe('UploadProfile');
  respond(onResponse, { data: { profile_photo_small: 'face.png' } });
  expect(currentRoute()).toEqual(slidingUp('CreatePassword'));
});

test("a password is submitted with the user's consents", async () => {
  await openScreen('CreatePassword', { actions });
  fireEvent.changeText(screen.getByLabelText('Enter password in 5+ characters'), 'open sesame');
  press('NEXT');
  screen.getByText('You must agree before submitting.');
  expect(actions.addProfileFields).not.toHaveBeenCalled();
  screen.getAllByRole('checkbox').forEach((box) => fireEvent.press(box));
  expect(screen.queryByText('You must agree before submitting.')).toBeNull();
  press('NEXT');
  expect(actions.addProfileFields.mock.lastCall?.[0]).toEqual({
    password: 'open sesame',
    is_promotional_subscribed: true,
    deviceId: 'test-device',
  });
});

test.each([
  ['Telegram', undefined, 'Telegram'],
  ['Other', 'My cousin', 'My cousin'],
])('the source "%s" is submitted', async (chip, typed, acquisition_source) => {
  await openScreen('TellUs', { actions });
  fireEvent.press(screen.getByRole('radio', { name: chip }));
  if (typed) {
    press('NEXT');
    expect(actions.addAcquisitionSource).not.toHaveBeenCalled();
    fireEvent.changeText(screen.getByLabelText('Type from where you head'), typed);
  }
  press('NEXT');
  const [body, onResponse] = actions.addAcquisitionSource.mock.lastCall ?? [];
  expect(body).toEqual({ acquisition_source });
  respond(onResponse, { ok: false, failed: true });
  expect(currentRoute().name).toBe('TellUs');
  respond(onResponse, { ok: true, failed: false, data: {} });
  expect(currentRoute()).toEqual(slidingUp('ReferralCode'));
});
