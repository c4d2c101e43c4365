import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { Provider } from 'react-redux';

import { share } from '../../../test/platform/share';
import { actions } from '../../api';
import { hasReferralOffer } from '../../api/hasReferralOffer';
import { callAllEvents } from '../../core/analytics';
import { getAsyncStorageItem } from '../../core/storage/storage';
import { store } from '../../core/store';
import type { Navigation } from '../../shell/NavigationService';
import { FeedbackRatingSheet } from './FeedbackRatingSheet';

jest.mock('../../api/hasReferralOffer');
jest.mock('../../core/analytics');
jest.mock('../rewards/ShareEarnSheet', () => {
  const { Text } = jest.requireActual<typeof import('react-native')>('react-native');
  return { ShareEarnSheet: () => <Text>Share and earn</Text> };
});

const onClose = jest.fn();
const show = () =>
  render(
    <Provider store={store}>
      <FeedbackRatingSheet
        isOpen
        onClose={onClose}
        screenName="Withdraw"
        navigation={{} as Navigation}
        actions={actions}
      />
    </Provider>,
  );
/** In ms. */
let now = 0;
const press = async (name: string, pause = 1500) => {
  now += pause;
  await act(async () => {
    fireEvent.press(screen.getByText(name));
  });
};
const touch = () => {
  const touchHistory = {
    numberActiveTouches: 1,
    indexOfSingleActiveTouch: 0,
    touchBank: [{ touchActive: true, currentPageX: 0, currentPageY: 0, currentTimeStamp: 1 }],
  };
  fireEvent(screen.getByTestId('thumb'), 'responderGrant', { touchHistory, nativeEvent: {} });
};
const getReportedEvents = () =>
  jest.mocked(callAllEvents).mock.calls.map(([event, , more]) => [event, more] as const);

beforeAll(() => void jest.spyOn(performance, 'now').mockImplementation(() => now));
beforeEach(() => jest.clearAllMocks());

test('closing the sheet without moving the thumb reports a rating of 0', async () => {
  show();
  fireEvent.press(screen.getByRole('radio', { name: 'Six' }));
  screen.getByText('move the slider');
  expect(screen.getByRole('button', { name: 'GIVE SCORE' })).toBeDisabled();
  await press('CLOSE');
  expect(getReportedEvents()).toEqual([
    [
      'feedback_rating_modal_closed',
      expect.objectContaining({ rating: 0, screenName: 'Withdraw' }),
    ],
  ]);
  expect(await getAsyncStorageItem('ratingObj')).toMatchObject({ rate: 0 });
});

test('reasons for a low score are reported in the order of their selection', async () => {
  show();
  touch();
  fireEvent.press(screen.getByRole('radio', { name: 'OUT!' }));
  await press('GIVE SCORE');
  for (const reason of ['Payouts', 'Offers', 'Customer Support', 'Offers']) await press(reason);
  await press('BACK');
  await press('GIVE SCORE');
  await press('SUBMIT');
  expect(getReportedEvents()).toEqual([
    ['feedback_rating', expect.objectContaining({ rating: 1 })],
    ['feedback_rating', expect.objectContaining({ rating: 1 })],
    [
      'feedback_rating_reasons',
      expect.objectContaining({ reasons: ['Payouts', 'Customer Support'] }),
    ],
    ['feedback_rating_modal_closed', expect.objectContaining({ rating: 1 })],
  ]);
  expect(store.getState().commonReducer.errorMessage.description).toMatch(/^We'll work hard/);
});

test('a double tap does not press the button of the next step', async () => {
  show();
  touch();
  await press('GIVE SCORE');
  await press('SUBMIT', 200);
  await press('BACK');
  await press('CLOSE', 200);
  expect(onClose).not.toHaveBeenCalled();
  await press('CLOSE');
  expect(onClose).toHaveBeenCalledTimes(1);
});

test.each([
  [true, 'OPEN IT'],
  [false, 'Share and earn'],
  [undefined, 'GIVE SCORE'],
])('a high score leads to the right next step (referral offer: %s)', async (isActive, next) => {
  jest.mocked(hasReferralOffer).mockResolvedValue(isActive);
  show();
  touch();
  fireEvent.press(screen.getByRole('radio', { name: 'Six' }));
  await press('GIVE SCORE');
  await act(async () => {});
  screen.getByText(next);
  expect(onClose).toHaveBeenCalledTimes(isActive === false ? 1 : 0);
  if (!isActive) return;
  await press('OPEN IT');
  expect(share.open).not.toHaveBeenCalled();
  screen.getByText('SHARE REFERRAL LINK');
});
