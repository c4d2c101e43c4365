/*
 * Tests the form for sharing a link and the list of the user's own links, as whole screens opened
 * through `openScreen`. The academy API is mocked, so each test decides what the server answers
 * and when. The helpers type into the form's field and press its button inside an async `act`,
 * which lets promises that have already settled update the screen before the next check.
 */
import { act, fireEvent, screen } from '@testing-library/react-native';

import { currentRoute, openScreen } from '../../../test/openScreen';
import * as academy from '../../api/academy';

// Every function of the module becomes a mock that returns undefined until a test gives it an
// answer.
jest.mock('../../api/academy');
const { getLinkMetadata, getOwnArticles, shareArticle } = jest.mocked(academy);

/**
 * The form must hand these on unchanged to the list of own links, which the sharing test checks.
 */
const params = { matchData: { matchId: 23 }, user_id: 5 };
const link = 'https://www.ashaplays.test/five';
const showErrorMessage = jest.fn();
const FORMAT_ERROR = /^Enter a valid url/;

/**
 * `getAllBy…` throws when nothing matches, so the first element is there whenever this returns.
 */
const field = () => screen.getAllByLabelText('Enter URL')[0]!;
const type = (text: string) => act(async () => fireEvent.changeText(field(), text));
const submit = () =>
  act(async () => fireEvent.press(screen.getAllByRole('button', { name: /SUBMIT/ })[0]!));

// `clearAllMocks` forgets calls but keeps implementations. The link check therefore gets its
// default answer again here, which also replaces the hanging promises of the first test.
beforeEach(() => {
  jest.clearAllMocks();
  getLinkMetadata.mockResolvedValue({ title: 'Five captains' });
});

const open = () => openScreen('CreateArticle', { params, actions: { showErrorMessage } as never });

test('the preview belongs to the latest text', async () => {
  // Holds the resolvers of the open requests, in the order of the calls. The text "five captains"
  // is no link and makes no request, so index 0 belongs to `link` and index 1 to the longer link.
  const responses: ((page?: { title: string }) => void)[] = [];
  getLinkMetadata.mockImplementation(() => new Promise((resolve) => responses.push(resolve)));
  await open();
  await type('five captains');
  screen.getByText(FORMAT_ERROR);
  await type(link);
  await type(`${link}-captains`);
  // The answers arrive in the wrong order: the newer one first, then the older one, which must not
  // replace it.
  await act(async () => responses[1]!({ title: 'Five captains' }));
  await act(async () => responses[0]!({ title: 'Five' }));
  screen.getByText('Five captains');
  expect(screen.queryByText(FORMAT_ERROR)).toBeNull();

  // A page that was found for another text must not be submitted.
  for (const other of [`${link}-keepers`, 'captains']) {
    // The first text is a valid link whose check never gets an answer, the second is not a link at
    // all. Neither may keep the earlier page.
    await type(other);
    expect(screen.queryByText('Five captains')).toBeNull();
    await submit();
  }
  expect(shareArticle).not.toHaveBeenCalled();
});

test('a valid link is checked again after a failure, without an error message', async () => {
  // Only the first check fails; the second gets the default answer from `beforeEach`, which makes
  // two calls in all.
  getLinkMetadata.mockResolvedValueOnce(undefined);
  await open();
  await type(link);
  await screen.findByText('Five captains');
  expect(getLinkMetadata).toHaveBeenCalledTimes(2);
  expect(screen.queryByText(FORMAT_ERROR)).toBeNull();
});

// Each row holds the outcome, the message expected at the field and the number of toasts. A
// refusal is explained at the field without a toast, a link that was not sent the other way round.
test.each([
  ['refused', 'This Article already exists', 0],
  ['unsent', undefined, 1],
] as const)('a link that is %s stays in its field', async (outcome, text, toasts) => {
  shareArticle.mockResolvedValue(outcome);
  await open();
  await type(link);
  await submit();
  expect(shareArticle).toHaveBeenCalledWith(23, link, true);
  expect(screen.queryAllByText('This Article already exists')).toHaveLength(text ? 1 : 0);
  expect(showErrorMessage).toHaveBeenCalledTimes(toasts);
  expect(field().props.value).toBe(link);
});

test('a link is shared once, and opens the user’s own links', async () => {
  // The empty function only serves as a first value: the promise below runs its executor at once
  // and puts its resolver here. Until that is called, the first request stays open while the
  // second press comes.
  let response = (_outcome: 'shared') => {};
  shareArticle.mockReturnValue(new Promise((resolve) => (response = resolve)));
  await open();
  await type(link);
  await submit();
  await submit();
  await act(async () => response('shared'));
  expect(shareArticle).toHaveBeenCalledTimes(1);
  expect(showErrorMessage.mock.lastCall[0]).toMatchObject({ title: 'Article Submitted!' });
  expect(currentRoute()).toEqual({ name: 'YourAcademy', params });
});

test('the user’s links are listed from the newest, with their total earnings', async () => {
  // The ids are out of order and one link has no earnings, so that both the sorting and the sum of
  // 55 are put to the test.
  getOwnArticles.mockResolvedValue([
    { id: 1, status: 'Approved', earnings: 50, json_data: { title: 'First' } },
    { id: 3, status: 'Rejected', json_data: { title: 'Third', reason: 'Not about this match' } },
    { id: 2, status: 'In review', earnings: 5, json_data: { title: 'Second' } },
  ]);
  await openScreen('YourAcademy', { params });
  screen.getByText(/^55 Glimmo/);
  screen.getByText('Not about this match');
  const titles = screen.getAllByText(/^(First|Second|Third)$/).map(({ props }) => props.children);
  expect(titles).toEqual(['Third', 'Second', 'First']);
});

test('the user’s links are requested again after a failure', async () => {
  jest.useFakeTimers();
  getOwnArticles.mockResolvedValueOnce(undefined).mockResolvedValue([]);
  await openScreen('YourAcademy', { params });
  screen.getByText('Loading your academy');
  // Moves the fake clock far enough for the next attempt, and lets the promises in between settle.
  // The second answer is an empty list, so the loader gives way to the empty state.
  await act(() => jest.advanceTimersByTimeAsync(11_000));
  screen.getByText("You haven't shared any links yet");
  jest.useRealTimers();
});
