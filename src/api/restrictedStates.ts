import dayjs from 'dayjs';

import * as t from '../core/actionTypes';
import { GET_RESTRICTED_STATES } from '../core/endpoints';
import type { RestrictedStates } from '../core/records/user';
import type { Thunk } from '../core/store';
import { loadFileIntoStore } from './hostedFiles/loadFileIntoStore';
import { withQuery } from './http/request';

export const getRestrictedStates = (): Thunk<Promise<boolean>> =>
  loadFileIntoStore<RestrictedStates>(
    withQuery(GET_RESTRICTED_STATES, { q: dayjs().format() }),
    (response) => ({ type: t.GET_RESTRICTED_STATES, response }),
  );
