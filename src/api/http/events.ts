import { setEventSender } from '../../core/analytics';
import { CREATE_USER_EVENT } from '../../core/endpoints';
import { http } from './client';

const request = {
  headers: { Accept: 'application/json,', 'Content-Type': 'application/json' },
  // Short, since events share Android's limit of 64 requests with payments.
  timeout: 10_000,
};

setEventSender((event) => void http.post(CREATE_USER_EVENT, event, request).catch(() => {}));
