import { port } from './sandboxAddress';
import { createSandbox, type Sandbox, type SandboxPlan } from '../sandbox/server';
import type { User } from '../sandbox/users/users';
import { isSandboxed } from '../src/core/config';

if (!isSandboxed) {
  throw new Error('Import test/sandbox first: the app reads its addresses when it loads.');
}

/** The servers, answering over HTTP for as long as this test file runs. */
export function useSandbox(plan?: SandboxPlan): Sandbox {
  const sandbox = createSandbox(plan);
  beforeAll(async () => {
    await sandbox.listen(port);
  });
  afterAll(() => sandbox.close());
  return sandbox;
}

/** What a test looks into piece by piece. */
export type Body = any; // eslint-disable-line typescript/no-explicit-any

/** Sends a request as it is, without the app. A text goes as it stands, anything else as JSON. */
export async function ask(
  { world }: Sandbox,
  method: string,
  url: string,
  payload?: unknown,
  token = '',
): Promise<{ status: number; body: Body }> {
  const answer = await fetch(world.address + url, {
    method,
    headers: { 'x-access-token': token, 'content-type': 'application/json' },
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

/**
 * The addresses that the app asks for while something is done. Events do not count: they are posted
 * later than what they tell of.
 */
export async function askedWhile(
  { app }: Sandbox,
  work: () => Promise<unknown>,
): Promise<string[]> {
  const asked: string[] = [];
  const listen = ({ url = '' }) => !url.startsWith('/event/') && asked.push(url);
  app.server.on('request', listen);
  await work();
  app.server.off('request', listen);
  return asked;
}
