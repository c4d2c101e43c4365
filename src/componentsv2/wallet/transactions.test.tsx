/*
 * Tests the money history from the short list of latest transactions to the paginated history, the
 * details, the tax certificates and the document screen. Most tests open a real screen through
 * openScreen, with a prepared store and mocked actions, and then check texts, requests and the
 * current route. Connection, app state, permissions, downloads and dialogs are driven through the
 * platform mocks. Some tests use the shared store or fake timers, so they put back what later
 * tests depend on.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { Provider } from 'react-redux';

import { currentRoute, openScreen } from '../../../test/openScreen';
import { app } from '../../../test/platform/app';
import { dialogs } from '../../../test/platform/dialogs';
import { files } from '../../../test/platform/files';
import { network } from '../../../test/platform/network';
import { permissions } from '../../../test/platform/permissions';
import { setTransitionFilter } from '../../api/common';
import * as transactions from '../../api/getTransaction';
import { processingPayouts } from '../../api/payments/payoutList';
import * as wallet from '../../api/payments/refreshWallet';
import * as t from '../../core/actionTypes';
import type { Transaction } from '../../core/records/wallet';
import { store } from '../../core/store';
import { NavigationService } from '../../shell/NavigationService';
import { TransactionList } from './transactions/TransactionList';

/**
 * The id and the amount both follow from the position, so a row can be found by its amount:
 * rows(5, 8) gives T8 to T12 with amounts from 1008 to 1012. Overlapping ranges produce duplicates
 * on purpose.
 */
const rows = (count: number, first = 0): Transaction[] =>
  Array.from({ length: count }, (_, index) => ({
    transaction_id: `T${first + index}`,
    transaction_type: 'Withdrawal',
    transaction_status: 'success',
    amount: 1000 + first + index,
  }));

/**
 * The amount is what remains after tax: 700 paid out plus 300 deducted makes the 1000 that the
 * details screen shows.
 */
const withdrawal: Transaction = {
  ...rows(1)[0],
  amount: 700,
  tds_deducted: 300,
  payment_mode: 'UPI',
};

/**
 * The second argument stands for the page received last, which can differ from the whole list. By
 * default they are the same.
 */
const history = (transactionList: Transaction[], current = transactionList) => ({
  userReducer: {
    transactionList,
    currentTransactionList: current,
    isFetchingTransactions: false,
  },
});

describe('the latest transactions', () => {
  const RefreshTransactionList = jest.fn();
  const navigate = jest.fn();
  // The provider holds the real store, because the list also reacts to a failure that is recorded
  // there and not passed as a prop.
  const list = (transactionHistory: Transaction[], isFetchingTransactions = false) => (
    <Provider store={store}>
      <TransactionList
        navigation={{ navigate }}
        actions={{ RefreshTransactionList }}
        {...{ transactionHistory, isFetchingTransactions }}
      />
    </Provider>
  );

  test('show duplicates once, and link to the whole history if there are 30', () => {
    // These are 30 entries but 29 transactions, as T0 comes twice. The later, failed version is
    // the one shown, and the link stays away because duplicates do not count towards the 30.
    render(list([...rows(29), { ...rows(1)[0], transaction_status: 'failed' }]));
    expect(RefreshTransactionList).toHaveBeenCalledWith(0, 30);
    expect(screen.getAllByText('Withdrawal')).toHaveLength(29);
    expect(screen.getAllByText('Failed')).toHaveLength(1);
    expect(screen.queryByText('SEE ALL')).toBeNull();

    screen.rerender(list(rows(30)));
    fireEvent.press(screen.getByText('SEE ALL'));
    expect(navigate).toHaveBeenCalledWith('TransactionPaginationList');
  });

  test('show the loading text after a delay, and the empty text only once loaded', () => {
    jest.useFakeTimers();
    render(list([], true));
    // Nothing is drawn at first, so a quick answer causes no flash of the loading text.
    expect(screen.toJSON()).toBeNull();
    act(() => jest.advanceTimersByTime(300));
    expect(screen.getByText('Loading Transactions.....')).toBeOnTheScreen();
    screen.rerender(list([]));
    expect(screen.getByText("You Don't have any transactions")).toBeOnTheScreen();
    // Fake timers would otherwise leak into the tests that follow.
    jest.useRealTimers();
  });

  test('can be loaded again after a failure', () => {
    render(list([]));
    // The void operator makes the callback return undefined, as act expects of a synchronous
    // callback.
    act(() => void store.dispatch({ type: t.REFRESH_TRANSACTION_LIST, unableToFetch: true }));
    // Forgets the request made on mounting, so that the next check proves the button sent one.
    RefreshTransactionList.mockClear();
    fireEvent.press(screen.getByRole('button', { name: 'TRY AGAIN' }));
    expect(RefreshTransactionList).toHaveBeenCalledWith(0, 30);
    // A result without the failure flag ends the error state, and leaves the shared store clean
    // for later tests.
    act(() => void store.dispatch({ type: t.REFRESH_TRANSACTION_LIST, transactionList: [] }));
    expect(screen.getByText("You Don't have any transactions")).toBeOnTheScreen();
  });
});

test('the history loads more at its end, changes the filter and opens the details', async () => {
  const getTransactionPaginatedList = jest.fn();
  const setTransitionFilter = jest.fn();
  const actions = {
    RefreshTransactionList: jest.fn(),
    getTransactionPaginatedList,
    setTransitionFilter,
  };
  // 15 entries with 13 different ids, as T8 and T9 overlap. The next request must start at 15: the
  // offset counts what the server has sent, not the rows on screen.
  const received = [...rows(10), ...rows(5, 8)];
  await openScreen('TransactionPaginationList', { store: history(received), actions });
  expect(actions.RefreshTransactionList).toHaveBeenCalledWith(0, 30);

  // The event is fired on the text of a row and climbs to the nearest ancestor that handles it,
  // which is the list.
  const scrollToEnd = () => fireEvent(screen.getByText('₹1,000'), 'endReached');
  await act(async () => scrollToEnd());
  expect(getTransactionPaginatedList).toHaveBeenCalledWith(15, 30);

  fireEvent.press(screen.getByRole('button', { name: 'All' }));
  // Pressing the current filter's button does not change the filter by itself; choosing another
  // one does.
  expect(setTransitionFilter).not.toHaveBeenCalled();
  fireEvent.press(screen.getByRole('button', { name: 'TDS Deduction' }));
  expect(setTransitionFilter).toHaveBeenCalledWith('TDS Deduction');

  // The amount 1,003 belongs to T3, which the route's params confirm.
  fireEvent.press(screen.getByText('₹1,003'));
  expect(currentRoute()).toMatchObject({
    name: 'TransactionDetails',
    params: { transaction: { transaction_id: 'T3' } },
  });
});

test('after the tax certificates, the history shows all transactions again', async () => {
  // Uses the real action and store here, since the test is about the stored filter and not about a
  // call.
  const selectFilter = (filter: string) => store.dispatch(setTransitionFilter(filter));
  const getFilter = () => store.getState().commonReducer.transactionFilter;
  await openScreen('TransactionPaginationList', { actions: { setTransitionFilter: selectFilter } });
  // The history stays mounted below the details, so going back brings it into focus again without
  // a new mount.
  await act(async () => NavigationService.navigate('TransactionDetails'));
  // As the screen "TDS Certificates" does.
  act(() => void selectFilter('TDS_Certificate'));
  expect(getFilter()).toBe('TDS_Certificate');
  await act(async () => NavigationService.goBack());
  expect(getFilter()).toBe('All');
});

// The last number counts all requests: one on opening, plus one on reconnecting if there are no
// rows.
test.each([
  ['is reloaded if it is empty', 0, 2],
  ['keeps its rows', 3, 1],
])('after a lost connection, the history %s', async (_what, count, requests) => {
  const RefreshTransactionList = jest.fn();
  await openScreen('TransactionPaginationList', {
    store: history(rows(count)),
    actions: { RefreshTransactionList },
  });
  // The connection has to be reported lost first, so that the second report is a change.
  act(() => network.report(false));
  act(() => network.report(true));
  expect(RefreshTransactionList).toHaveBeenCalledTimes(requests);
});

test('no more transactions are requested after an empty page', async () => {
  const getTransactionPaginatedList = jest.fn();
  // Three rows are loaded but the latest page is empty, which marks the end of the history.
  await openScreen('TransactionPaginationList', {
    store: history(rows(3), []),
    actions: { getTransactionPaginatedList },
  });
  fireEvent(screen.getByText('₹1,000'), 'endReached');
  expect(getTransactionPaginatedList).not.toHaveBeenCalled();
});

// Without a certificate the press stays on the details and shows a tip; with one it opens the
// document.
test.each([
  [undefined, 'TDS certificate available soon', { name: 'TransactionDetails' }],
  [
    'tax.pdf',
    'Download TDS Certificate',
    { name: 'LeaguePdf', params: { pdf_link: 'tax.pdf', title: 'TDS Certificate' } },
  ],
])(
  'a taxed withdrawal with the certificate %s shows the row "%s"',
  async (tds_certificate_url, row, place) => {
    await openScreen('TransactionDetails', {
      params: { transaction: { ...withdrawal, tds_certificate_url } },
      actions: {},
    });
    ['Withdrawal Successful', '(₹1000- ₹300)', '₹700', '- ₹300', 'UPI'].forEach((text) =>
      expect(screen.getByText(text)).toBeOnTheScreen(),
    );
    fireEvent.press(screen.getByText(row));
    expect(currentRoute()).toMatchObject(place);
    const tip = screen.queryByText('TDS Certificate Unavailable');
    // Ties the tip to the missing link in both directions, so it must not appear when the
    // certificate exists.
    expect(tip !== null).toBe(!tds_certificate_url);
  },
);

test('an open withdrawal is shown as refunded when the bank refuses it', async () => {
  const pending = { ...rows(1)[0], transaction_status: 'pending' };
  const response = jest.spyOn(transactions, 'getTransaction').mockResolvedValue(pending);
  const refreshWallet = jest.spyOn(wallet, 'refreshWallet').mockReturnValue();
  // Stored as a payout still in progress, to prove later that the final result removes it.
  await processingPayouts.save({ id: String(pending.transaction_id), since: 0 });
  // Has to come before the screen opens, so that its polling runs on the fake clock.
  jest.useFakeTimers();
  await openScreen('TransactionDetails', { params: { transaction: pending }, actions: {} });
  expect(screen.getByText("It's Pending")).toBeOnTheScreen();

  act(() => app.enter('background'));
  await act(() => jest.advanceTimersByTimeAsync(60_000));
  // The single request dates from opening the screen. A minute in the background adds none.
  expect(response).toHaveBeenCalledTimes(1);
  act(() => app.enter('active'));
  // Advancing by 0 ms lets pending promises settle: the request on return is sent at once, not
  // after a full interval.
  await act(() => jest.advanceTimersByTimeAsync(0));
  expect(response).toHaveBeenCalledTimes(2);

  response.mockResolvedValue({ ...pending, transaction_status: 'failed' });
  // The refusal is noticed by the next poll, within 15 seconds.
  await act(() => jest.advanceTimersByTimeAsync(15_000));
  expect(screen.getByText('Withdrawal Failed')).toBeOnTheScreen();
  expect(screen.getByText('The money has been refunded to your wallet.')).toBeOnTheScreen();
  expect(refreshWallet).toHaveBeenCalledTimes(1);
  // Home must not show the result again.
  expect(await processingPayouts.readAll()).toEqual([]);
  response.mockClear();
  await act(() => jest.advanceTimersByTimeAsync(60_000));
  // A final status ends the polling, even while the app stays active.
  expect(response).not.toHaveBeenCalled();
  jest.useRealTimers();
});

test('the list of tax certificates only shows tax deductions', async () => {
  const RefreshTransactionList = jest.fn();
  const setTransitionFilter = jest.fn();
  // Both records carry a deduction of 300, but just the one with the type TDS_deduction may be
  // listed.
  await openScreen('TDSCertificate', {
    store: history([withdrawal, { ...withdrawal, transaction_type: 'TDS_deduction', amount: 300 }]),
    actions: { RefreshTransactionList, setTransitionFilter },
  });
  expect(setTransitionFilter).toHaveBeenCalledWith('TDS_Certificate');
  // Asks for 100 entries instead of the 30 of the normal history, with the filter passed along.
  expect(RefreshTransactionList).toHaveBeenCalledWith(0, 100, undefined, 'TDS_Certificate');
  expect(screen.getByText('- ₹300')).toBeOnTheScreen();
  expect(screen.queryByText('Withdrawal - TDS')).toBeNull();
});

// The number is the expected count of downloads and of dialogs. A refused permission prevents the
// copy but not the display.
test.each([
  ['granted', 1],
  ['denied', 0],
] as const)(
  'a document is shown if the permission is %s, and saved %i times',
  async (response, copies) => {
    // Clears the recorded calls, which would otherwise add up across the rows of the table.
    jest.clearAllMocks();
    permissions.request.mockResolvedValueOnce(response);
    await openScreen('LeaguePdf', {
      params: { pdf_link: 'squads.pdf', title: 'League Pdf' },
      actions: {},
    });
    expect(screen.getByLabelText('squads.pdf')).toBeOnTheScreen();
    expect(files.download).toHaveBeenCalledTimes(copies);
    expect(dialogs.alert).toHaveBeenCalledTimes(copies);
    // A press on the mock lets the document fail.
    fireEvent.press(screen.getByLabelText('squads.pdf'));
    // The failed document is replaced by an error with a retry button, and the retry mounts it
    // again.
    expect(screen.queryByLabelText('squads.pdf')).toBeNull();
    fireEvent.press(screen.getByText('TRY AGAIN'));
    expect(screen.getByLabelText('squads.pdf')).toBeOnTheScreen();
  },
);

test('a document that loads at the second attempt is saved once', async () => {
  jest.clearAllMocks();
  permissions.request.mockResolvedValue('granted');
  // Just the first download fails, the one started on opening; later ones use the normal mock
  // again.
  files.download.mockRejectedValueOnce(new Error('No connection'));
  await openScreen('LeaguePdf', { params: { pdf_link: 'tax.pdf', title: 'TDS Certificate' } });
  fireEvent.press(screen.getByLabelText('tax.pdf'));
  fireEvent.press(screen.getByText('TRY AGAIN'));
  await act(async () => fireEvent(screen.getByLabelText('tax.pdf'), 'longPress'));
  // Repeats the event to prove that a document already saved is not saved again.
  await act(async () => fireEvent(screen.getByLabelText('tax.pdf'), 'longPress'));
  // One failed download and one successful one. The dialog appears once, so the failure shows
  // none.
  expect(files.download).toHaveBeenCalledTimes(2);
  expect(dialogs.alert).toHaveBeenCalledTimes(1);
});
