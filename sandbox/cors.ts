import type { FastifyInstance } from 'fastify';

/** The headers that let a page of this origin read an answer, its session included. */
export const corsHeaders = (origin: string | undefined): Record<string, string> => ({
  // A picture that was first shown without an origin is asked for again when a script wants it.
  vary: 'origin',
  ...(origin && {
    'access-control-allow-origin': origin,
    'access-control-allow-credentials': 'true',
  }),
});

/** The app runs on a port of its own, so browsers ask first. */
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
