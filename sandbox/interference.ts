import { setTimeout as wait } from 'node:timers/promises';
import type { FastifyReply, FastifyRequest } from 'fastify';

/** What shall happen to a coming request, for tests of the app in bad weather. */
export interface Disturbance {
  /** Matches addresses that begin with it, such as "/user/wallet/getwallet". */
  path: string;
  method?: string;
  /** How many requests it meets; 1 unless told otherwise. */
  times?: number;
  delay?: number;
  /** The answer to give instead of the real one. */
  status?: number;
  body?: unknown;
  /** The connection breaks without an answer. */
  cut?: boolean;
  /** After the request has been carried out: the connection breaks, or the answer above is given. */
  lost?: boolean;
}

export class Interference {
  /** Rewrites all answers, as servers with other habits would give them. */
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

  /** Called once a request has arrived as a whole: it is carried out also when nobody waits any more. */
  async delayHandler(request: FastifyRequest): Promise<void> {
    const delay = this.delays.get(request);
    if (delay) await wait(delay);
  }

  /** Called with what is about to be sent. The version file stays: without it the app only asks for an update. */
  rewriteResponse(request: FastifyRequest, reply: FastifyReply, response: unknown): unknown {
    const replacement = this.replacements.get(request);
    if (replacement) {
      reply.status(replacement.status ?? reply.statusCode);
      return replacement.body ?? {};
    }
    const isExcluded = reply.statusCode >= 300 || /^\/control|appversion/.test(request.url);
    // A copy, since an answer may hold records of the world.
    return this.transformResponse && !isExcluded
      ? this.transformResponse(JSON.parse(JSON.stringify(response)))
      : response;
  }

  /**
   * Called with an answer ready: whether it was to get lost. Its beginning is sent, since browsers repeat
   * a request by themselves when nothing at all comes back.
   */
  dropResponse(request: FastifyRequest): boolean {
    const isLost = this.requestsToDrop.has(request);
    if (isLost) request.raw.socket.end('HTTP/1.1 200 OK\r\ncontent-length: 1\r\n\r\n');
    return isLost;
  }
}
