import { act, render } from '@testing-library/react-native';

import { storage } from '../../test/platform/storage';
import { actions } from '../api';
import { followMessages } from '../api/push/listener';
import { appStorage } from '../core/storage';
import { moves } from './navigation/navigator';
import type { RouteName } from './navigation/params';
import { PushListener } from './PushListener';

const mockLeave = jest.fn();
jest.mock('../api', () => ({ actions: { addFcm: jest.fn() } }));
jest.mock('../api/push/listener', () => ({ followMessages: jest.fn(() => mockLeave) }));

test('messages are followed only where the user may go on, and each new user is reached', async () => {
  await appStorage.set('accesstoken', 'token');
  render(<PushListener />);
  const go = (name: RouteName) => act(async () => moves.navigate(name));
  const counts = () =>
    [jest.mocked(followMessages), mockLeave].map(({ mock }) => mock.calls.length);

  await go('Auth');
  expect(counts()).toEqual([0, 0]);
  await go('App');
  await go('Leagues');
  expect(counts()).toEqual([1, 0]);
  expect(actions.addFcm).toHaveBeenCalledWith('push-token', 'token');

  storage.values.delete('fcmToken');
  await go('Auth');
  await go('App');
  expect(counts()).toEqual([2, 1]);
  expect(actions.addFcm).toHaveBeenCalledTimes(2);

  await go('AppUpdate');
  expect(counts()).toEqual([2, 2]);
});
