/*
 * Tests `List` and `Cell` against the real FlashList: loading, rows, empty state, paging,
 * duplicate keys, removal while hidden and a failing layout callback. Fixed measurements replace
 * the layout that a test renderer doesn't perform, and fake timers let the tests step through the
 * delays.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import type { ComponentProps } from 'react';

import { countFailure } from '../../api/http/failures';
import { TextView } from '../TextView';
import { Cell, List } from './List';
import { Offscreen } from './Offscreen';

// Uses the real list. Other tests replace it with a plain one.
jest.unmock('@shopify/flash-list');
// FlashList decides from these sizes which rows to render. A height of 900 has room for nine rows
// of 100, more than any test here uses.
jest.mock('@shopify/flash-list/dist/recyclerview/utils/measureLayout', () => ({
  ...jest.requireActual<object>('@shopify/flash-list/dist/recyclerview/utils/measureLayout'),
  measureParentSize: () => ({ x: 0, y: 0, width: 400, height: 900 }),
  measureFirstChildLayout: () => ({ x: 0, y: 0, width: 400, height: 900 }),
  measureItemLayout: () => ({ x: 0, y: 0, width: 400, height: 100 }),
}));

beforeEach(() => jest.useFakeTimers());

/**
 * Each string is its own key, so equal strings count as duplicates.
 */
type Props = Partial<ComponentProps<typeof List<string>>>;
const list = (data: string[] | undefined, props?: Props) => (
  <List
    data={data}
    keyExtractor={(name) => name}
    renderItem={({ item }) => <TextView>{item}</TextView>}
    empty={<TextView>No rivals</TextView>}
    skeleton={<TextView>Shape</TextView>}
    {...props}
  />
);

test('a list shows skeletons while loading slowly, then its rows or its empty state', () => {
  render(list(undefined, { contentName: 'Your rivals' }));
  // The skeleton appears only after 200 ms, so a fast response never shows it.
  expect(screen.queryByText('Shape')).toBeNull();
  act(() => jest.advanceTimersByTime(200));
  expect(screen.getAllByText('Shape')[0]).toBeOnTheScreen();
  act(() => jest.advanceTimersByTime(10_000));
  act(countFailure);
  screen.getByText('Your rivals could not be loaded. Trying again…');
  // Undefined data means "not loaded", so even a failure must not look like an empty result.
  expect(screen.queryByText('No rivals')).toBeNull();

  screen.rerender(list(['Asha']));
  expect(screen.getByText('Asha')).toBeOnTheScreen();
  expect(screen.queryByText('Shape')).toBeNull();
  // An empty array, unlike undefined, counts as loaded.
  screen.rerender(list([]));
  expect(screen.getByText('No rivals')).toBeOnTheScreen();
});

test('reaching the end again during a request loads the next page only once', async () => {
  // Keeps the resolver outside the promise, so that the test decides when the request ends.
  let finishLoading = () => {};
  const load = jest.fn(
    () =>
      new Promise<void>((resolve) => {
        finishLoading = resolve;
      }),
  );
  render(list(['Asha'], { onEndReached: load }));
  const reachEnd = () => fireEvent(screen.getByText('Asha'), 'endReached');
  reachEnd();
  // Arrives while the first promise is still pending, so it must not call `load` again.
  reachEnd();
  expect(load).toHaveBeenCalledTimes(1);
  // The async `act` also runs what follows the promise, so the list is ready to load again before
  // the next call.
  await act(async () => finishLoading());
  reachEnd();
  expect(load).toHaveBeenCalledTimes(2);
});

test('a duplicate row is rendered once and leaves no gap', () => {
  const renderItem: Props['renderItem'] = ({ item, index }) => (
    <TextView>{`${index} ${item}`}</TextView>
  );
  render(list(['Asha', 'Bela', 'Asha', 'Chitra'], { renderItem }));
  // Chitra has index 2, not 3, because the second Asha is removed before FlashList numbers the
  // rows.
  for (const row of ['0 Asha', '1 Bela', '2 Chitra']) screen.getByText(row);
});

test('rows can be removed while the list is hidden', () => {
  const page = (isHidden: boolean, data?: string[]) => (
    <Offscreen when={isHidden}>{list(data)}</Offscreen>
  );
  const names = ['Asha', 'Bela', 'Chitra'];
  render(page(false, names));
  // Covers the loss of one row, of all rows, and of the data itself.
  for (const left of [names.slice(1), [], undefined]) {
    // Each round restores all names while hidden, then shortens the data while still hidden. The
    // rows may only disappear in the third step, when the list is visible again.
    screen.rerender(page(true, names));
    screen.rerender(page(true, left));
    screen.rerender(page(false, left));
    expect(screen.queryByText('Asha')).toBeNull();
  }
});

// The callback throws as FlashList does for a removed row. The test passes if `Cell` catches the
// error.
test('measuring a row that was already removed does not throw', () => {
  const onLayout = () => {
    throw new Error('index out of bounds, not enough layouts');
  };
  render(<Cell index={1} onLayout={onLayout} testID="row" />);
  fireEvent(screen.getByTestId('row'), 'layout', {});
});
