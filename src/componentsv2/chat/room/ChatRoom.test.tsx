import { act, fireEvent, screen, waitFor, within } from '@testing-library/react-native';

import { join } from '../../../../sandbox/matches/joining';
import { privateRoomId } from '../../../../sandbox/social/chat/rooms';
import { clubRoomId } from '../../../../sandbox/social/clubs';
import { setUpSignedInUser } from '../../../../test/actionCreators';
import { openScreen } from '../../../../test/openScreen';
import { storage } from '../../../../test/platform/storage';
import { actions } from '../../../api';
import { clearChats } from '../../../api/chat/clearChats';
import { getMutualLeagueInvites } from '../../../api/rivals';
import * as t from '../../../core/actionTypes';
import { store } from '../../../core/store';
import { LiveRegion } from '../../../ui/LiveRegion';

jest.mock('../../../core/async/backoffDelay', () => ({ backoffDelay: () => 100 }));

const { sandbox, me } = setUpSignedInUser();
afterAll(clearChats);

async function openChat() {
  const { chat, rivals } = sandbox.world.social;
  const rival = rivals.of(me())[0]!;
  const room = chat.openRoom(privateRoomId(me(), rival));
  room.join(me().id, rival.id);
  await openScreen('OtherUserProfile', {
    params: { user_id: rival.id },
    user: { id: me().id },
  });
  await screen.findByLabelText('Send Message');
  return { room, rival };
}
const press = (element: Parameters<typeof fireEvent.press>[0]) =>
  act(async () => {
    fireEvent.press(element);
  });

test('new messages are marked as read only when the chat tab is visible', async () => {
  const { room, rival } = await openChat();
  const unread = () => room.unread.get(me().id);
  await waitFor(() => expect(unread()).toBe(0));

  await press(screen.getByRole('tab', { name: 'Stats' }));
  room.add({ senderId: rival.id, type: 'text', content: 'Are you there?' });
  await screen.findByText('Are you there?', { includeHiddenElements: true });
  await act(() => new Promise((resolve) => setTimeout(resolve, 200)));
  expect(unread()).toBe(1);

  await press(screen.getByRole('tab', { name: 'Chat' }));
  await waitFor(() => expect(unread()).toBe(0));
});

test('a chat gets its input field even if the profile fails to load at first', async () => {
  const rival = sandbox.world.social.rivals.of(me())[0]!;
  sandbox.interference.add({ path: '/user/social/profile', status: 503, times: 2 });
  await openScreen('ChatRoom', { params: { user_id: rival.id }, user: { id: me().id } });
  expect(screen.queryByText(/^Add .* as Rival/)).toBeNull();
  await screen.findByLabelText('Send Message');
});

test('screen readers announce that a message was not sent', async () => {
  await openChat();
  const regions = screen.UNSAFE_getAllByType(LiveRegion);
  sandbox.interference.add({
    path: '/chat/graphql',
    status: 403,
    body: { message: 'No' },
    times: 99,
  });
  fireEvent.changeText(screen.getByLabelText('Send Message'), 'Hello');
  await press(screen.getByLabelText('Send'));
  await screen.findByText(/was not sent/);
  expect(regions.some((region) => within(region).queryByText(/was not sent/))).toBe(true);
  sandbox.interference.clear();
  storage.values.delete('unsentMessages');
});

test('a chat that fails to load does not look empty', async () => {
  await clearChats();
  sandbox.interference.add({ path: '/chat/graphql', method: 'POST', cut: true, times: 99 });
  const { room } = await openChat();
  await act(() => new Promise((resolve) => setTimeout(resolve, 200)));
  screen.getByText('Loading Chat...');
  room.add({ senderId: me().id, type: 'text', content: 'Did you see that over?' });
  sandbox.interference.clear();
  await screen.findByText('Did you see that over?');
});

test('a double tap on send does not open the GIF picker', async () => {
  await openChat();
  fireEvent.changeText(screen.getByLabelText('Send Message'), 'On my way');
  // Both taps happen at the same time, however slow the machine is.
  const now = jest.spyOn(performance, 'now').mockReturnValue(performance.now());
  await press(screen.getByLabelText('Send'));
  // The GIF button is the last element with this name: messages with a GIF have it, too.
  await press(screen.getAllByRole('button', { name: 'GIF' }).at(-1)!);
  // `mockRestore` would leave it without a result.
  now.mockImplementation(Date.now);
  await screen.findByText('On my way');
  expect(screen.queryByText(/GIPHY/)).toBeNull();
});

// A busy phone delivers several letters and taps before the next render.
describe('two taps before the next render', () => {
  type ChatRoom = Awaited<ReturnType<typeof openChat>>['room'];
  const tapTwice = async (room: ChatRoom, name: string, typed?: string) => {
    const count = room.messages.length;
    const [button] = await screen.findAllByLabelText(name, {}, { timeout: 4000 });
    await act(async () => {
      if (typed) fireEvent.changeText(screen.getByLabelText('Send Message'), typed);
      fireEvent.press(button!);
      fireEvent.press(button!);
    });
    await waitFor(() => expect(room.messages.length).toBeGreaterThan(count));
    // A second message would be sent after the first one has arrived.
    await act(() => new Promise((resolve) => setTimeout(resolve, 300)));
    return room.messages.slice(count);
  };

  test('send one message, with its last letters', async () => {
    const { room } = await openChat();
    fireEvent.changeText(screen.getByLabelText('Send Message'), 'Good lu');
    expect(await tapTwice(room, 'Send', 'Good luck')).toMatchObject([{ content: 'Good luck' }]);
  });

  test('send one GIF', async () => {
    const { room } = await openChat();
    await press(screen.getAllByRole('button', { name: 'GIF' }).at(-1)!);
    expect(await tapTwice(room, 'Send GIF')).toMatchObject([{ type: 'gif' }]);
  });
});

test('GIFs load after failed requests without another tap', async () => {
  await openChat();
  sandbox.interference.add({ path: '/gifs/v1', cut: true, times: 2 });
  await press(screen.getAllByRole('button', { name: 'GIF' }).at(-1)!);
  await screen.findAllByRole('button', { name: 'Send GIF' }, { timeout: 4000 });
});

test('a club message notifies the current members of that club', async () => {
  const { users, social } = sandbox.world;
  const { clubs } = social;
  const own = clubs.of(me())!;
  const clubDetails = { id: 1, members: [{ id: 1 }] };
  await openScreen('ClubDetail', { params: { clubId: own.id }, user: { id: me().id } });
  const chatNotification = jest.spyOn(actions, 'chatNotification');
  const field = await screen.findByLabelText('Send Message');
  clubs.removeMember(
    own,
    own.members.find((member) => member !== me())!,
  );
  clubs.addMember(
    own,
    users.all().find((user) => !clubs.of(user))!,
  );

  fireEvent.changeText(field, 'Only for us');
  await press(screen.getByLabelText('Send'));
  act(() => void store.dispatch({ type: t.CLUB_DETAILS, clubDetails }));
  await waitFor(() => expect(chatNotification).toHaveBeenCalled());
  const others = own.members.flatMap(({ id }) => (id === me().id ? [] : id));
  expect(new Set(chatNotification.mock.calls[0]![0])).toEqual(new Set(others));
});

test('a challenge card that throws does not hide other messages', async () => {
  const { clubs, chat } = sandbox.world.social;
  const own = clubs.of(me())!;
  const room = chat.openRoom(clubRoomId(own));
  const league = { league_type: 'pyramid', match_status: 'upcoming', match_name: { en: 'A vs B' } };
  room.add({ senderId: me().id, type: 'invite', content: JSON.stringify(league) });
  room.add({ senderId: me().id, type: 'text', content: 'Who is in?' });
  const consoleError = jest.spyOn(console, 'error').mockImplementation(() => {});
  await openScreen('ClubDetail', { params: { clubId: own.id }, user: { id: me().id } });
  await screen.findByText('Who is in?');
  screen.getByText('Message Expired...');
  consoleError.mockRestore();
});

test('a challenge accepted in an earlier session shows OPEN MATCH and the prize', async () => {
  const { matches, social } = sandbox.world;
  const rival = social.rivals.of(me())[0]!;
  const match = matches.matches.find(
    (match) => match.isUpcoming && match.squads.of(me()).length > 0,
  )!;
  const league = match.leagues.find(({ record }) => record.league_type === 'winner_takes_all')!;
  Object.assign(league.record, { entry_fee: 100, winning_amount: 'unlimited' });
  join(sandbox.world, me(), league, [match.squads.of(me())[0]!]);
  social.challenges.send(rival, [me()], league);
  await openChat();
  await screen.findByRole('button', { name: 'OPEN MATCH' });
  screen.getByText(`Win ₹${league.record.total_count! * 85}`);
});

test('a challenge to one rival is not in the chat with another', async () => {
  const { matches, social } = sandbox.world;
  const [rival, other] = social.rivals.of(me());
  const match = matches.matches.find(({ isUpcoming }) => isUpcoming)!;
  const league = match.leagues.find(({ record }) => record.league_type === 'winner_takes_all')!;
  league.record.owner_type = 'user_created';
  social.challenges.send(me(), [other!], league);
  await store.dispatch(getMutualLeagueInvites(other!.id));
  const path = '/user/social/get-mutual-league-invites';
  sandbox.interference.add({ path, status: 503, times: 9 });
  const { room } = await openChat();
  room.add({ senderId: rival!.id, type: 'text', content: 'Ready?' });
  await screen.findByText('Ready?');
  expect(screen.queryByText(/^Win ₹/)).toBeNull();
});
