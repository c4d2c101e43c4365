/*
 * Drives the screen for finding rivals from the contacts permission to a profile or an invitation.
 * The permission and contact list creators are the real ones, while `contactCheck` is a fake that
 * sorts contacts by their number and writes the result to the real store. Storage, the permission
 * mock and the fake's calls are shared by the tests, so they are set up again before each one.
 * Overrides with `Once` apply to one call, after which the defaults return.
 */
import { act, fireEvent, screen } from '@testing-library/react-native';

import { currentRoute, openScreen } from '../../../test/openScreen';
import { contacts } from '../../../test/platform/contacts';
import { permissions } from '../../../test/platform/permissions';
import { sms } from '../../../test/platform/sms';
import { storage } from '../../../test/platform/storage';
import { type Actions, actions } from '../../api';
import * as t from '../../core/actionTypes';
import { store } from '../../core/store';

const { contactList, ContactPermission, emptySearchFriends } = actions;

/** Contacts with odd phone numbers use the app. */
const contactCheck = jest.fn<Promise<void>, Parameters<Actions['contactCheck']>>(
  async (contactsToCheck, onDone) => {
    // 9100000001 is odd and belongs to a user, 9100000002 does not. A missing number becomes NaN,
    // which also counts as not a user.
    const isUser = ({ mobile_number }: { mobile_number?: string }) =>
      Number(mobile_number) % 2 === 1;
    const existing_users = contactsToCheck
      .filter(isUser)
      .map((contact) => ({ ...contact, id: 7, name: 'NakulXI', level: 4 }));
    const not_existing_users = contactsToCheck.filter((contact) => !isUser(contact));
    store.dispatch({
      type: t.CONTACT_FETCH,
      contactExistingUsers: existing_users,
      contactNotExistingUsers: not_existing_users,
    });
    // The store already holds the result when the caller is told about it.
    onDone?.({
      ok: true,
      failed: false,
      status: 200,
      data: { existing_users, not_existing_users },
    });
  },
);

const open = (overrides: Partial<Actions> = {}) =>
  openScreen('AddFriend', {
    user: { id: 1, team_name: 'AshaXI' },
    actions: {
      contactList,
      ContactPermission,
      emptySearchFriends,
      contactCheck,
      ...overrides,
    },
  });
const press = (label: string) =>
  act(async () => {
    fireEvent.press(screen.getByText(label));
  });

// Without the stored key, each test is a first visit. Together with the refused permission, this
// makes the screen start by asking, unless a test grants the permission before it opens the
// screen.
beforeEach(async () => {
  await storage.remove(['contactSync']);
  permissions.check.mockResolvedValue(false);
  contactCheck.mockClear();
});

test('the first visit asks for the contacts permission, and finds a user', async () => {
  await open();
  // Only the first attempt to read the address book fails. SKIP must still be there afterwards,
  // which shows that the question stays open for a second attempt.
  contacts.readAll.mockRejectedValueOnce(new Error('No address book'));
  await press('Allow permission');
  screen.getByText('SKIP');

  await press('Allow permission');
  // One call in total, although the button was pressed twice: the failed reading never got as far
  // as the comparison.
  expect(contactCheck.mock.calls.map(([contactsToCheck]) => contactsToCheck)).toEqual([
    [{ mobile_number: '9100000001', contact_name: 'Nakul' }],
  ]);
  await press('Nakul');
  expect(currentRoute()).toMatchObject({
    name: 'OtherUserProfile',
    params: { user_id: 7, myId: 1, friendDetails: { teamName: 'NakulXI', friendId: 7, xp: 4 } },
  });
});

test('after skipping the permission, it can be granted in the tab for invitations', async () => {
  await open();
  await press('SKIP');
  screen.getByText('Allow permission');
  expect(screen.queryByText('SKIP')).toBeNull();
  const tab = () => screen.getByRole('tab', { selected: true });
  expect(tab()).toHaveTextContent('Invite Contacts');

  // The tab stays selected, even after the timeout.
  jest.useFakeTimers();
  const passTime = () => act(() => jest.advanceTimersByTimeAsync(6000));
  await passTime();
  // Resolves without a dispatch and without calling `onDone`, so the comparison brings no result
  // while the time passes.
  contactCheck.mockImplementationOnce(async () => {});
  await press('Allow permission');
  await passTime();
  expect(tab()).toHaveTextContent('Invite Contacts');
  jest.useRealTimers();
});

test('contacts who do not use the app can be searched by name and invited', async () => {
  permissions.check.mockResolvedValue(true);
  // Both numbers are even, so neither contact is a user. The spaces in them must be gone when the
  // message is composed.
  contacts.readAll.mockResolvedValueOnce([
    { name: 'Ojas (work)', phoneNumbers: ['91000 00002'] },
    { name: 'Tejas', phoneNumbers: ['91000 00004'] },
  ]);
  await open();
  // Differs from "Ojas (work)" in case and has a space at the end, and its brackets must be taken
  // literally.
  fireEvent.changeText(screen.getByLabelText('Search'), '(WORK) ');
  expect(screen.queryByText('Tejas')).toBeNull();
  await press('Invite');
  expect(sms.compose).toHaveBeenCalledWith(
    '9100000002',
    expect.stringMatching(/Referral code "AshaXI"\..*\/s8\/AshaXI$/),
  );
  expect(await screen.findByText('Invitation sent! ✔')).toBeTruthy();
});

test('a failed comparison of contacts can be repeated', async () => {
  permissions.check.mockResolvedValue(true);
  // Reports the failure through `onDone`. The repetition reaches the default fake again, which
  // finds Nakul by the odd number.
  contactCheck.mockImplementationOnce(async (_known, onDone) => onDone?.(false));
  await open();
  await press('In Contacts');
  await press('TRY AGAIN');
  screen.getByText('Nakul');
});
