import { isAxiosError, type AxiosResponse } from 'axios';

/** Fields in which our servers give the reason for a refusal. */
const REASON_FIELDS = ['title', 'message', 'err', 'errors'] as const;

/**
 * True if the body contains a reason, or a flag such as `is_user_blocked`. Firewalls and gateways
 * use other fields.
 */
export const hasReason = (data: unknown): boolean =>
  typeof data === 'object' &&
  data !== null &&
  Object.entries(data).some(
    ([name, value]) => value === true || (REASON_FIELDS.some((each) => each === name) && !!value),
  );

/** Firewalls and busy gateways between the phone and the servers use these statuses, too. */
const PROXY_STATUSES: ReadonlySet<number> = new Set([403, 408, 413, 429]);

/**
 * Our servers never send pages. They come from gateways, and from networks that require a login.
 */
export const isHtmlPage = (data: unknown): boolean =>
  typeof data === 'string' && /^\s*</.test(data);

/**
 * Returns the response of our own servers to a failed request. Undefined if there is none, or if a
 * network, firewall or gateway has responded instead: the servers may have processed the request.
 */
export function getOwnResponse(failure: unknown): AxiosResponse<unknown> | undefined {
  const response = isAxiosError<unknown>(failure) ? failure.response : undefined;
  if (!response || response.status >= 500) return response;
  const { status, data } = response;
  const isOwn =
    status >= 400 && !isHtmlPage(data) && (!PROXY_STATUSES.has(status) || hasReason(data));
  return isOwn ? response : undefined;
}
