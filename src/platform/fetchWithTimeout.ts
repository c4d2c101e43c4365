/** For so many milliseconds a service of the phone or of the browser may take to answer. */
export const REQUEST_TIMEOUT = 30_000;

/** Left to itself, a request can be under way without end, and whoever waits for it with it. */
export const fetchWithTimeout = (address: string, request?: RequestInit): Promise<Response> =>
  fetch(address, { signal: AbortSignal.timeout(REQUEST_TIMEOUT), ...request });
