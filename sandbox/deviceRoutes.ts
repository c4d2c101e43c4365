import { addressBook } from './addressBook';
import { corsHeaders } from './cors';
import { body, path, refuse } from './http';
import { page } from './pages/page';
import type { RouteGroup } from './sandbox';

/**
 * What a phone gets from its system and from other apps: push messages, SMS, links, contacts,
 * script updates and the caller-id app.
 */
export const deviceRoutes: RouteGroup = (app, sandbox) => {
  app.get('/device/:deviceId/events', (request, reply) => {
    reply.hijack();
    reply.raw.writeHead(200, {
      ...corsHeaders(request.headers.origin),
      'content-type': 'text/event-stream',
      'cache-control': 'no-store',
    });
    reply.raw.write(':\n\n');
    sandbox.devices.listen(path(request).text('deviceId'), reply.raw);
  });

  app.get('/device/:deviceId/launch', (request) =>
    sandbox.devices.takeLaunch(path(request).text('deviceId')),
  );

  app.get('/device/:deviceId/contacts', () => addressBook(sandbox.world));

  app.get('/updates', (_request, reply) => {
    const description = sandbox.world.settings.update;
    return description === null ? reply.status(204).send() : { description };
  });

  app.get('/store-update', () => ({ isAvailable: sandbox.world.settings.storeUpdate }));

  app.post('/links', (request) => {
    const link = body(request).text('link');
    const id = sandbox.world.nextId();
    sandbox.world.shortLinks.set(id, link);
    return { shortLink: `${sandbox.world.url}/l/${id}` };
  });

  /** Opens the link in every running app. */
  app.get('/l/:id', (request, reply) => {
    const url = sandbox.world.shortLinks.get(path(request).id('id'));
    if (!url) return refuse(404, 'No such link', 'This link leads nowhere.');
    sandbox.devices.broadcast({ type: 'link', url });
    return reply.type('text/html').send(page('Zorvani', '<p>The link is open in the app.</p>'));
  });

  app.get('/caller-id', () => ({ usable: sandbox.world.settings.callerId.usable }));

  app.post('/caller-id', () => {
    const { usable, mobileNumber, error } = sandbox.world.settings.callerId;
    if (error || !usable || !mobileNumber) return { error: error ?? 'ERROR_TYPE_NOT_AVAILABLE' };
    const sealed = sandbox.world.tokenSigner.sign({ phoneNumber: mobileNumber });
    const [payload, signature] = sealed.split('.');
    return { signatureAlgorithm: 'HS256', payload, signature };
  });
};
