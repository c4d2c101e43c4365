import { readdirSync, readFileSync, statSync } from 'node:fs';
import { extname, join } from 'node:path';
import type { Sandbox } from '../sandbox/server';

/** Builds contain this URL. `serveApp` replaces it with the URL of the sandbox. */
export const placeholderUrl = 'http://sandbox.invalid';

const types: Record<string, string> = {
  '.html': 'text/html; charset=utf-8',
  '.js': 'text/javascript; charset=utf-8',
  '.json': 'application/json',
  '.svg': 'image/svg+xml',
  '.ttf': 'font/ttf',
};

const readAll = (folder: string): Map<string, Buffer> =>
  new Map(
    readdirSync(folder, { recursive: true, encoding: 'utf8' })
      .map((name) => join(folder, name))
      .filter((path) => statSync(path).isFile())
      .map((path) => [path.slice(folder.length).replaceAll('\\', '/'), readFileSync(path)]),
  );

/** Starts the sandbox, which also serves the built app. Returns the URL of both. */
export async function serveApp(
  sandbox: Sandbox,
  folder = process.env.WEB ?? '.cache/web',
): Promise<string> {
  const files = readAll(folder);
  sandbox.app.addHook('onRequest', async (request, reply) => {
    const path = new URL(request.url, placeholderUrl).pathname;
    const isPage = request.headers['sec-fetch-dest'] === 'document';
    if (!request.is404 && !(isPage && path === '/')) return;
    const name = isPage && !files.has(path) ? '/index.html' : path;
    const content = files.get(name);
    if (!content) return;
    // These file names contain a hash of the content.
    if (path.startsWith('/_expo/')) reply.header('cache-control', 'max-age=31536000, immutable');
    return reply.type(types[extname(name)] ?? 'application/octet-stream').send(content);
  });
  const address = await sandbox.listen(0);
  for (const [name, content] of files) {
    if (extname(name) !== '.js') continue;
    files.set(name, Buffer.from(content.toString().replaceAll(placeholderUrl, address)));
  }
  return address;
}
