import { act, screen } from '@testing-library/react-native';

import { openScreen } from '../../../test/openScreen';
import { app } from '../../../test/platform/app';
import * as t from '../../core/actionTypes';
import { store } from '../../core/store';

test('proofs that were checked overnight are shown when the app is opened again', async () => {
  jest.useFakeTimers();
  let pan_status = 'Hold';
  await openScreen('Kyc', {
    user: { email_verified: true, pan_number: 'ABCDE1234F', pan_status },
    store: { userReducer: { userProfileLoaded: true } },
    actions: {
      getWithdrawInfo: async () => {
        store.dispatch({ type: t.UPDATE_PROFILE, userData: { pan_status } });
        return true;
      },
    },
  });
  await act(() => jest.advanceTimersByTimeAsync(4000));
  const getVerified = () => screen.getAllByText(/Verified/);
  expect(getVerified()).toHaveLength(1);

  act(() => app.enter('background'));
  pan_status = 'Verified';
  act(() => app.enter('active'));
  await act(() => jest.advanceTimersByTimeAsync(4000));
  expect(getVerified()).toHaveLength(2);
});
