import { fetchInTime } from '../fetchInTime';
import { sandboxUrl } from '../sandbox';
import type { ShortLinkRequest } from './types';

/** Asks the service behind the links' own domain. */
export async function shorten(request: ShortLinkRequest): Promise<string> {
  const answer = await fetchInTime(`${sandboxUrl || request.domain}/links`, {
    method: 'POST',
    headers: { 'content-type': 'application/json' },
    body: JSON.stringify(request),
  });
  const body: unknown = answer.ok ? await answer.json() : null;
  if (body && typeof body === 'object' && 'shortLink' in body && typeof body.shortLink === 'string')
    return body.shortLink;
  throw new Error('The link could not be shortened');
}
