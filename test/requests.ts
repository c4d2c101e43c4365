import { byHand } from '../sandbox/bodies';
import type { Sandbox } from '../sandbox/server';
import type { User } from '../sandbox/users/users';

/** What a test looks into piece by piece. */
export type Body = any; // eslint-disable-line typescript/no-explicit-any

/**
 * Sends a request as it is, without the app: it need not be complete. A text goes as it stands, anything else as
 * JSON.
 */
export async function ask(
  { world }: Sandbox,
  method: string,
  url: string,
  payload?: unknown,
  token = '',
): Promise<{ status: number; body: Body }> {
  const answer = await fetch(world.address + url, {
    method,
    headers: { 'x-access-token': token, 'content-type': 'application/json', [byHand]: 'true' },
    body: typeof payload === 'string' ? payload : JSON.stringify(payload),
  });
  const text = await answer.text();
  const isJson = answer.headers.get('content-type')?.includes('json');
  return { status: answer.status, body: isJson ? JSON.parse(text) : text };
}

/** Sends requests in somebody's name. */
export const askAs =
  (sandbox: Sandbox, { id }: User) =>
  (method: 'GET' | 'POST' | 'PUT', url: string, payload?: object) =>
    ask(sandbox, method, url, payload, sandbox.world.sessions.open(id).accesstoken);
