import { setTimeout as wait } from 'node:timers/promises';
import type { FastifyReply, FastifyRequest } from 'fastify';

/** A fault for the next requests to a path, so that tests can see how the app copes. */
export interface Disturbance {
  /** Matches all paths that start with it, such as "/user/wallet/getwallet". */
  path: string;
  method?: string;
  /** The number of requests. The default is 1. */
  times?: number;
  /** In ms. */
  delay?: number;
  /** Sent instead of the real response. */
  status?: number;
  body?: unknown;
  /** Closes the connection without a response. The request is not processed. */
  cut?: boolean;
  /** Processes the request, then closes the connection, or sends `status` and `body` if set. */
  lost?: boolean;
}

export class Interference {
  /** Changes all responses, for example to show how the app copes with null values. */
  transformResponse?: (response: unknown) => unknown;
  private pending: { disturbance: Disturbance; remaining: number }[] = [];
  private readonly requestsToDrop = new WeakSet<FastifyRequest>();
  private readonly delays = new WeakMap<FastifyRequest, number>();
  private readonly replacements = new WeakMap<FastifyRequest, Disturbance>();

  add(disturbance: Disturbance): void {
    this.pending.push({ disturbance, remaining: disturbance.times ?? 1 });
  }

  clear(): void {
    this.pending = [];
    this.transformResponse = undefined;
  }

  async onRequest(request: FastifyRequest, reply: FastifyReply): Promise<FastifyReply | void> {
    if (this.pending.length === 0 || request.url.startsWith('/control')) return;
    const found = this.pending.find(
      ({ disturbance: { path, method = request.method } }) =>
        request.url.startsWith(path) && method === request.method,
    );
    if (!found) return;
    if (--found.remaining <= 0) this.pending = this.pending.filter((other) => other !== found);
    const { delay = 0, status, body, cut, lost } = found.disturbance;
    if (lost && status) this.replacements.set(request, found.disturbance);
    else if (lost) this.requestsToDrop.add(request);
    if (lost || !(cut || status)) {
      this.delays.set(request, delay);
      return;
    }
    await wait(delay);
    if (cut) {
      reply.hijack();
      request.raw.destroy();
      return reply;
    }
    return reply.status(status ?? 200).send(body ?? {});
  }

  /** Runs after the whole request has arrived, so that it is processed even if the app gives up. */
  async delayHandler(request: FastifyRequest): Promise<void> {
    const delay = this.delays.get(request);
    if (delay) await wait(delay);
  }

  /** The version file stays unchanged: without it, the app shows only its update screen. */
  rewriteResponse(request: FastifyRequest, reply: FastifyReply, response: unknown): unknown {
    const replacement = this.replacements.get(request);
    if (replacement) {
      reply.status(replacement.status ?? reply.statusCode);
      return replacement.body ?? {};
    }
    const isExcluded = reply.statusCode >= 300 || /^\/control|appversion/.test(request.url);
    // A copy, since the response may contain objects of the world.
    return this.transformResponse && !isExcluded
      ? this.transformResponse(JSON.parse(JSON.stringify(response)))
      : response;
  }

  /**
   * Returns true if the response must not be sent. Sends the start of a response first, since
   * browsers repeat a request if they receive nothing.
   */
  dropResponse(request: FastifyRequest): boolean {
    const isLost = this.requestsToDrop.has(request);
    if (isLost) request.raw.socket.end('HTTP/1.1 200 OK\r\ncontent-length: 1\r\n\r\n');
    return isLost;
  }
}
