import { partialBodyHeader } from '../sandbox/requiredFields';
import type { Sandbox } from '../sandbox/server';
import type { User } from '../sandbox/users/users';

/** What a test looks into piece by piece. */
export type Body = any; // eslint-disable-line typescript/no-explicit-any

/** The body may be incomplete. Strings are sent unchanged, anything else as JSON. */
export async function request(
  { world }: Sandbox,
  method: string,
  url: string,
  payload?: unknown,
  token = '',
): Promise<{ status: number; body: Body }> {
  const response = await fetch(world.url + url, {
    method,
    headers: {
      'x-access-token': token,
      'content-type': 'application/json',
      [partialBodyHeader]: 'true',
    },
    body: typeof payload === 'string' ? payload : JSON.stringify(payload),
  });
  const text = await response.text();
  const isJson = response.headers.get('content-type')?.includes('json');
  return { status: response.status, body: isJson ? JSON.parse(text) : text };
}

/** Returns a function that sends requests as this user. */
export const requestAs =
  (sandbox: Sandbox, { id }: User) =>
  (method: 'GET' | 'POST' | 'PUT', url: string, payload?: object) =>
    request(sandbox, method, url, payload, sandbox.world.sessions.open(id).accesstoken);
