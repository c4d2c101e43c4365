import type { Sandbox } from '../sandbox/server';

/** Sends a command to the sandbox, such as `clock`. `sandbox/README.md` lists them. */
export async function control(sandbox: Sandbox, path: string, body: object = {}): Promise<void> {
  const response = await sandbox.app.inject({
    method: 'POST',
    url: `/control/${path}`,
    payload: body,
  });
  if (response.statusCode >= 400) throw new Error(`/control/${path}: ${response.body}`);
}
