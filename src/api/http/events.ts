import { isAxiosError } from 'axios';

import { postEventsWith, type UserEvent } from '../../core/analytics';
import { CREATE_USER_EVENT } from '../../core/endpoints';
import { http } from './client';

/** Nobody waits for events, but they share the phone's room for requests with payments. */
const PLACES = 3;
const request = {
  headers: { Accept: 'application/json,', 'Content-Type': 'application/json' },
  timeout: 10_000,
};

const waiting: UserEvent[] = [];
let underWay = 0;

async function postAll(): Promise<void> {
  underWay += 1;
  for (let event = waiting.shift(); event; event = waiting.shift()) {
    try {
      await http.post(CREATE_USER_EVENT, event, request);
    } catch (failure) {
      // Where nobody answers, those that wait have nothing to wait for.
      if (!isAxiosError(failure) || !failure.response) waiting.length = 0;
    }
  }
  underWay -= 1;
}

postEventsWith((event) => {
  waiting.push(event);
  if (underWay < PLACES) void postAll();
});
