import { createSandbox, type Sandbox, type SandboxOptions } from '../sandbox/server';
import { port } from './sandboxAddress';

const unknownRequests: string[] = [];

/** Returns the requests to unknown URLs since the last call. */
export const takeUnknownRequests = (): string[] => unknownRequests.splice(0);

/**
 * Runs the servers of the sandbox for this test file. A test fails if a URL was unknown: the app
 * handles a misspelled URL like any refused request.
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

/** Returns the requested URLs. Events are left out, since they are sent later. */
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
