import { device } from '../../test/platform/device';
import { storeReview } from '../../test/platform/storeReview';
import { triggerAppRatingPopUp } from './triggerAppRatingPopUp';

test.each([
  ['android', true, 2],
  ['android', false, 0],
  ['ios', false, 2],
] as const)(
  'on %s, with the Play Store build: %s, two calls show %i requests',
  (os, fromStore, times) => {
    jest.useFakeTimers();
    storeReview.request.mockClear();
    device.os = os;
    triggerAppRatingPopUp(fromStore);
    triggerAppRatingPopUp(fromStore);
    jest.advanceTimersByTime(1999);
    expect(storeReview.request).not.toHaveBeenCalled();
    jest.advanceTimersByTime(1);
    expect(storeReview.request).toHaveBeenCalledTimes(times);
  },
);
