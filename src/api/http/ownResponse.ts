import { isAxiosError, type AxiosResponse } from 'axios';

/** Where our servers say why they refuse something. */
const REASON_FIELDS = ['title', 'message', 'err', 'errors'] as const;

/** In the servers' own words, or by a flag such as `is_user_blocked`. Others have other names for it. */
export const hasReason = (data: unknown): boolean =>
  typeof data === 'object' &&
  data !== null &&
  Object.entries(data).some(
    ([name, value]) => value === true || (REASON_FIELDS.some((each) => each === name) && !!value),
  );

/** Whoever stands between the phone and the servers refuses with these, too: a firewall, or a busy gateway. */
const PROXY_STATUSES: ReadonlySet<number> = new Set([403, 408, 413, 429]);

/** Pages come from somebody else: the login page of a network, or a gateway's. */
export const isHtmlPage = (data: unknown): boolean =>
  typeof data === 'string' && /^\s*</.test(data);

/**
 * What our own servers have answered to a request that failed. Nothing where nobody has, or somebody in
 * their place, with a page, or with a refusal that says no reason: that tells nothing about the request.
 */
export function getOwnResponse(failure: unknown): AxiosResponse<unknown> | undefined {
  const response = isAxiosError<unknown>(failure) ? failure.response : undefined;
  if (!response || response.status >= 500) return response;
  const { status, data } = response;
  const isOwn =
    status >= 400 && !isHtmlPage(data) && (!PROXY_STATUSES.has(status) || hasReason(data));
  return isOwn ? response : undefined;
}
