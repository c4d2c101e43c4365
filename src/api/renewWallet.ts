import { growingPause } from '../core/growingPause';
import type { Task } from '../core/store';
import { task } from './http/request';
import { pauseUntilConnected } from './lostAnswers';
import { getWallet } from './wallet';

/** Loads the balances after money has moved. What is shown is from before: a failure is not the end of it. */
export const renewWallet = (): Task<Promise<void>> =>
  task(async (dispatch, getState) => {
    const before = getState().userReducer.walletBalance;
    for (let tries = 1; ; tries++) {
      await dispatch(getWallet());
      if (getState().userReducer.walletBalance !== before) return;
      await pauseUntilConnected(growingPause(tries, 2000));
    }
  });
