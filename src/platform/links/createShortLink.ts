import { fetchWithTimeout } from '../fetchWithTimeout';
import { sandboxUrl } from '../sandbox';
import type { ShortLinkRequest } from './types';

export async function createShortLink(request: ShortLinkRequest): Promise<string> {
  const response = await fetchWithTimeout(`${sandboxUrl || request.domain}/links`, {
    method: 'POST',
    headers: { 'content-type': 'application/json' },
    body: JSON.stringify(request),
  });
  const body: unknown = response.ok ? await response.json() : null;
  if (body && typeof body === 'object' && 'shortLink' in body && typeof body.shortLink === 'string')
    return body.shortLink;
  throw new Error('The link could not be shortened');
}
