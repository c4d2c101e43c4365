import dayjs from 'dayjs';

import * as t from '../core/actionTypes';
import { GET_RESTRICTED_STATES } from '../core/endpoints';
import type { RestrictedStates } from '../core/records/user';
import type { Task } from '../core/store';
import { outside } from './http/client';
import { task, withQuery } from './http/request';

export const getRestrictedStates = (): Task<Promise<void>> =>
  task(async (dispatch) => {
    const address = withQuery(GET_RESTRICTED_STATES, { q: dayjs().format() });
    const answer = await outside.get<RestrictedStates>(address).catch(() => null);
    if (answer?.status === 200) {
      dispatch({ type: t.GET_RESTRICTED_STATES, response: answer.data });
    }
  });
