import { isAxiosError, type AxiosResponse } from 'axios';

/** Where our servers say why they refuse something. */
const REASONS = ['title', 'message', 'err', 'errors'] as const;

/** In the servers' own words, or by a flag such as `is_user_blocked`. Others have other names for it. */
export const givesReason = (data: unknown): boolean =>
  typeof data === 'object' &&
  data !== null &&
  Object.entries(data).some(
    ([name, value]) => value === true || (REASONS.some((each) => each === name) && !!value),
  );

/** Whoever stands between the phone and the servers refuses with these, too: a firewall, or a busy gateway. */
const SHARED: ReadonlySet<number> = new Set([403, 408, 413, 429]);

/**
 * What our own servers have answered to a request that failed. Nothing where nobody has, or somebody in
 * their place: a page, an empty body or a refusal without a reason comes from a gateway, a firewall or the
 * login page of a network, and tells nothing about the request.
 */
export function ownAnswer(failure: unknown): AxiosResponse<unknown> | undefined {
  const response = isAxiosError<unknown>(failure) ? failure.response : undefined;
  if (!response || response.status >= 500) return response;
  const { status, data } = response;
  const isRecord = typeof data === 'object' && data !== null;
  return status >= 300 && isRecord && (!SHARED.has(status) || givesReason(data))
    ? response
    : undefined;
}

/**
 * Whether a success is an empty page. Our servers may send nothing where there is nothing to say, but they do
 * not call it a text.
 */
export const isEmptyPage = ({ data, headers }: AxiosResponse<unknown>): boolean =>
  data === '' && /^(?!.*json)./i.test(String(headers['content-type'] ?? ''));
