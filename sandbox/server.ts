/*
 * Assembles the sandbox: a Fastify app with its hooks, body parsers, error answers and routes, and
 * an object that gives them access to the current world. A request passes the interference, is
 * parsed, may be delayed, lets the world catch up and is checked for required fields before its
 * handler runs. The world is created when it is first read and dropped by a reset, so nothing may
 * hold on to it.
 */
import fastify, { type FastifyError, type FastifyInstance } from 'fastify';
import { requireFields } from './requiredFields';
import { controlRoutes } from './control';
import { allowCrossOrigin } from './cors';
import { deviceRoutes } from './deviceRoutes';
import { Devices } from './devices';
import { rewardFileRoutes } from './files/rewardRoutes';
import { fileRoutes } from './files/routes';
import { Refusal } from './http';
import { Interference } from './interference';
import { matchRoutes } from './matches/routes';
import { checkoutPages } from './pages/checkout';
import { identityPages } from './pages/identity';
import { sitePages } from './pages/site';
import { gifRoutes } from './services/gifs';
import type { RouteGroup, Sandbox } from './sandbox';
import { placeRoutes } from './services/places';
import { surveyRoutes } from './services/surveys';
import { socialRoutes } from './social/routes';
import { accountRoutes } from './users/account';
import { identityRoutes } from './users/identity';
import { signInRoutes } from './users/signIn';
import { promoRoutes } from './wallet/promoRoutes';
import { walletRoutes } from './wallet/routes';
import { SandboxWorld } from './sandboxWorld';
import type { World } from './world';

export type { Sandbox } from './sandbox';

export interface SandboxOptions {
  seed?: string;
  /** The time in a new world. The default is the real time. */
  startsAt?: number;
  /** Receives a line for each OTP and each error. */
  log?: (line: string) => void;
}

const routeGroups: readonly RouteGroup[] = [
  controlRoutes,
  deviceRoutes,
  rewardFileRoutes,
  fileRoutes,
  checkoutPages,
  identityPages,
  sitePages,
  placeRoutes,
  gifRoutes,
  surveyRoutes,
  signInRoutes,
  accountRoutes,
  identityRoutes,
  walletRoutes,
  promoRoutes,
  matchRoutes,
  socialRoutes,
];

export function createSandbox({
  seed = 'zorvani',
  startsAt,
  log = () => {},
}: SandboxOptions = {}): Sandbox {
  // Uploads need more than Fastify's default limit of 1 MiB. Closing ends open connections too, so
  // clients that keep theirs alive can't hold it up.
  const app = fastify({
    bodyLimit: 32 * 1024 * 1024,
    forceCloseConnections: true,
    // Called for addresses that can't be decoded, such as "/%E0%A4". They match no route, so the
    // answer is written directly, with the title and message that other errors have.
    frameworkErrors: ({ message }, _request, { raw }) => {
      raw
        .writeHead(400, { 'content-type': 'application/json' })
        .end(JSON.stringify({ title: 'Unreadable address', message }));
    },
  });
  let currentSeed = seed;
  let address = 'http://localhost';
  let world: World | null = null;

  const sandbox: Sandbox = {
    app,
    devices: new Devices(),
    interference: new Interference(),
    log,
    // Created on first use: its responses contain the URL, which is known only after `listen`.
    get world() {
      // Without a fixed `startsAt`, each new world begins at the time of its creation, not at that
      // of the sandbox.
      return (world ??= new SandboxWorld(currentSeed, {
        startsAt: startsAt ?? Date.now(),
        url: address,
      }));
    },
    async listen(port) {
      await app.listen({ port, host: 'localhost' });
      const bound = app.server.address();
      // With port 0, the real port is known only from the server.
      address = `http://localhost:${typeof bound === 'object' && bound ? bound.port : port}`;
      sandbox.world.catchUp();
      return address;
    },
    async close() {
      sandbox.devices.close();
      await app.close();
    },
    reset(nextSeed = currentSeed) {
      currentSeed = nextSeed;
      // Only drops the world; the next read creates one with the new seed and the same address.
      world = null;
      sandbox.devices.reset();
      sandbox.interference.clear();
    },
  };

  app.decorate('sandbox', sandbox);
  allowCrossOrigin(app);
  addBodyParsers(app);
  app.addHook('onRequest', (request, reply) => sandbox.interference.onRequest(request, reply));
  // Fastify skips this hook for strings, buffers, streams and null, so such responses are not
  // rewritten.
  app.addHook('preSerialization', async (request, reply, response) =>
    sandbox.interference.rewriteResponse(request, reply, response),
  );
  // The real servers send "OK" as plain text instead of an empty object.
  app.addHook('onSend', async ({ method, url }, reply, payload) => {
    // An empty object from POST /user/clubs becomes "OK", but one from a GET, with another status
    // or under /control stays JSON.
    const hasContent = payload !== '{}' || reply.statusCode !== 200 || method === 'GET';
    if (hasContent || !/^\/(user|match|event)\//.test(url)) return payload;
    reply.type('text/plain');
    return 'OK';
  });
  app.addHook('onSend', (request, _reply, _payload, done) => {
    // Without the call of `done`, Fastify never sends the response.
    if (!sandbox.interference.dropResponse(request)) done();
  });
  // Hooks run in the order they are added. The delay comes first, so the world then catches up
  // with the time that passed meanwhile, and the handler sees the result.
  app.addHook('preHandler', (request) => sandbox.interference.delayHandler(request));
  app.addHook('preHandler', (_request, _reply, done) => {
    sandbox.world.catchUp();
    done();
  });
  requireFields(app);
  app.setErrorHandler((error: FastifyError | Refusal, _request, reply) => {
    if (error instanceof Refusal) return reply.status(error.status).send(error.body);
    // Errors without a status count as 500. Their details go to the log, and the client gets a
    // general message; below 500 it gets the error's own.
    const status = error.statusCode ?? 500;
    if (status >= 500) log(error.stack ?? error.message);
    const message = status < 500 ? error.message : 'Please try again later.';
    return reply.status(status).send({ title: 'Unable to process your request', message });
  });
  app.setNotFoundHandler((request, reply) =>
    reply
      .status(404)
      .send({ title: 'Not found', message: `Nothing answers ${request.method} ${request.url}.` }),
  );
  app.get('/', () => ({ sandbox: 'zorvani', seed: currentSeed }));
  for (const registerRoutes of routeGroups) registerRoutes(app, sandbox);
  return sandbox;
}

/** Accepts requests without a body, form data, and uploads of any type. */
function addBodyParsers(app: FastifyInstance): void {
  // Fastify's own parser refuses an empty body, which is accepted here as undefined.
  app.removeContentTypeParser('application/json');
  app.addContentTypeParser('application/json', { parseAs: 'string' }, (_request, text, done) => {
    if (text === '') return done(null, undefined);
    try {
      done(null, JSON.parse(String(text)));
    } catch {
      done(new Refusal(400, { title: 'Unreadable request', message: 'This is not JSON.' }));
    }
  });
  app.addContentTypeParser(
    'application/x-www-form-urlencoded',
    { parseAs: 'string' },
    (_request, text, done) => done(null, Object.fromEntries(new URLSearchParams(String(text)))),
  );
  // Used for types without a parser of their own. The handler gets the raw bytes as a Buffer.
  app.addContentTypeParser('*', { parseAs: 'buffer' }, (_request, bytes, done) =>
    done(null, bytes),
  );
}
