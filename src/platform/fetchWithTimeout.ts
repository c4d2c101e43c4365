/** In ms. For services of the phone or the browser. */
export const REQUEST_TIMEOUT = 30_000;

/** By default, `fetch` has no timeout. */
export const fetchWithTimeout = (url: string, request?: RequestInit): Promise<Response> =>
  fetch(url, { signal: AbortSignal.timeout(REQUEST_TIMEOUT), ...request });
