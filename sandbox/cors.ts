import type { FastifyInstance } from 'fastify';

export const corsHeaders = (origin: string | undefined): Record<string, string> => ({
  // Without this, browsers would reuse a cached image without CORS headers when a script requests
  // it.
  vary: 'origin',
  ...(origin && {
    'access-control-allow-origin': origin,
    'access-control-allow-credentials': 'true',
  }),
});

/** The app has another port, so browsers send a preflight request. */
export function allowCrossOrigin(app: FastifyInstance): void {
  app.addHook('onRequest', (request, reply, done) => {
    reply.headers(corsHeaders(request.headers.origin));
    if (request.method !== 'OPTIONS') return done();
    void reply
      .status(204)
      .headers({
        'access-control-allow-methods': 'GET, POST, PUT, PATCH, DELETE',
        'access-control-allow-headers':
          request.headers['access-control-request-headers'] ?? 'content-type, x-access-token',
        'access-control-max-age': '7200',
      })
      .send();
  });
}
