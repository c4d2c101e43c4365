import type { FastifyRequest } from 'fastify';
import type { User } from './users/users';
import type { Sandbox } from './sandbox';

declare module 'fastify' {
  interface FastifyInstance {
    sandbox: Sandbox;
  }
}

/** An error response, thrown to end a request early. The app shows `title` and `message`. */
export class Refusal extends Error {
  constructor(
    readonly status: number,
    readonly body: Record<string, unknown>,
  ) {
    super(typeof body.message === 'string' ? body.message : undefined);
  }
}

export function refuse(
  status: number,
  title: string,
  message: string,
  more: Record<string, unknown> = {},
): never {
  throw new Refusal(status, { title, message, ...more });
}

export const refuseMissingFile = (): never =>
  refuse(404, 'No such file', 'This file does not exist.');

export const worldOf = (request: FastifyRequest) => request.server.sandbox.world;

/** Null without a valid access token. */
export function callerOf(request: FastifyRequest): User | null {
  const token = request.headers['x-access-token'];
  return worldOf(request).sessions.userOf(typeof token === 'string' ? token : '');
}

/** Refuses requests without a valid access token. `token_expired` makes the app refresh it. */
export function requireUser(request: FastifyRequest): User {
  const user = callerOf(request);
  if (!user) return refuse(401, 'Signed out', 'Please log in again.', { token_expired: true });
  return user;
}

const refuseField = (name: string): never =>
  refuse(400, 'Something is missing', `The request has no valid "${name}".`);

/** Reads the fields of a request. Refuses the request if a required field is missing or invalid. */
export class Fields {
  private readonly values: Record<string, unknown>;

  constructor(source: unknown) {
    const isRecord = typeof source === 'object' && source !== null && !Array.isArray(source);
    this.values = isRecord ? (source as Record<string, unknown>) : {};
  }

  /** True even if the value is null or empty. */
  has(name: string): boolean {
    return Object.hasOwn(this.values, name);
  }

  raw(name: string): unknown {
    return this.has(name) ? this.values[name] : undefined;
  }

  /** Trimmed. Numbers become strings. Undefined if missing or empty. */
  optionalText(name: string): string | undefined {
    const value = this.raw(name);
    const text = typeof value === 'number' ? String(value) : value;
    return typeof text === 'string' && text.trim() !== '' ? text.trim() : undefined;
  }

  text(name: string): string {
    return this.optionalText(name) ?? refuseField(name);
  }

  optionalNumber(name: string): number | undefined {
    const text = this.optionalText(name);
    if (text === undefined) return undefined;
    return Number.isFinite(Number(text)) ? Number(text) : refuseField(name);
  }

  number(name: string): number {
    return this.optionalNumber(name) ?? refuseField(name);
  }

  /** Ids are positive integers, sent as numbers or strings. */
  optionalId(name: string): number | undefined {
    const id = this.optionalNumber(name);
    return id === undefined || (Number.isSafeInteger(id) && id > 0) ? id : refuseField(name);
  }

  id(name: string): number {
    return this.optionalId(name) ?? refuseField(name);
  }

  flag(name: string): boolean {
    return ['true', '1'].includes(String(this.raw(name)));
  }

  list(name: string): unknown[] {
    const value = this.raw(name);
    return Array.isArray(value) ? value : refuseField(name);
  }

  /** At most 50 rows. */
  page(defaultLimit = 20): { offset: number; limit: number } {
    const toWholeNumber = (value: number) => Math.max(0, Math.floor(value));
    return {
      offset: toWholeNumber(this.optionalNumber('offset') ?? 0),
      limit: Math.min(toWholeNumber(this.optionalNumber('limit') ?? defaultLimit), 50),
    };
  }
}

export const body = (request: FastifyRequest): Fields => new Fields(request.body);

/** For control routes: refuses unknown fields, since a typo would go unnoticed. */
export function strictBody(request: FastifyRequest, ...allowed: readonly string[]): Fields {
  const unknown = Object.keys(request.body ?? {}).filter((name) => !allowed.includes(name));
  if (unknown.length > 0) {
    refuse(
      400,
      'Unknown field',
      `There is no "${unknown.join('", "')}" here: ${allowed.join(', ')}.`,
    );
  }
  return body(request);
}

export const query = (request: FastifyRequest): Fields => new Fields(request.query);
/** The parameters of the path, such as ":id". */
export const path = (request: FastifyRequest): Fields => new Fields(request.params);
