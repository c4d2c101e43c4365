import { permissions } from '../../../../test/platform/permissions';
import { share } from '../../../../test/platform/share';
import { store } from '../../../core/store';
import { shareWinnings } from './shareWinnings';

test('the storage permission is requested only after the share dialog has closed', async () => {
  const state = store.getState();
  const share_template = { league_winning: { message: 'I won {{winning_amount}}' } };
  const userData = { ...state.userReducer.userData, share_template };
  const userReducer = { ...state.userReducer, userData };
  jest.spyOn(store, 'getState').mockReturnValue({ ...state, userReducer });

  let close = () => {};
  share.open.mockReturnValueOnce(new Promise((_, reject) => (close = () => reject(new Error()))));
  shareWinnings(7, 85);
  expect(share.open).toHaveBeenCalledWith(expect.objectContaining({ message: 'I won 85' }));
  expect(permissions.request).not.toHaveBeenCalled();
  close();
  await new Promise((resolve) => setTimeout(resolve));
  expect(permissions.request).toHaveBeenCalledTimes(1);
});
