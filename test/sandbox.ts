import { port } from './sandboxAddress';
import { createSandbox, type Sandbox, type SandboxOptions } from '../sandbox/server';
import { isSandboxed } from '../src/core/config';

if (!isSandboxed) {
  throw new Error('Import test/sandbox first: the app reads its addresses when it loads.');
}

const unknownRequests: string[] = [];

/** What was asked since the last look although the servers have no such address. */
export const takeUnknownRequests = (): string[] => unknownRequests.splice(0);

/**
 * The servers, answering over HTTP for as long as this test file runs. A test fails when it ends with
 * something asked in vain: to the app a misspelt address looks like any refusal.
 */
export function setUpSandbox(options?: SandboxOptions): Sandbox {
  const sandbox = createSandbox(options);
  sandbox.app.addHook('onRequest', async ({ is404, method, url }) => {
    if (is404) unknownRequests.push(`${method} ${url}`);
  });
  afterEach(() => expect(takeUnknownRequests()).toEqual([]));
  beforeAll(async () => {
    await sandbox.listen(port);
  });
  afterAll(() => sandbox.close());
  return sandbox;
}

/**
 * The addresses that the app asks for while something is done. Events do not count: they are posted
 * later than what they tell of.
 */
export async function requestsDuring(
  { app }: Sandbox,
  work: () => Promise<unknown>,
): Promise<string[]> {
  const requests: string[] = [];
  const listen = ({ url = '' }) => !url.startsWith('/event/') && requests.push(url);
  app.server.on('request', listen);
  await work();
  app.server.off('request', listen);
  return requests;
}
