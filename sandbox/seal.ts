import { createHmac, timingSafeEqual } from 'node:crypto';

/**
 * Texts that this sandbox has sealed and knows again. The seal follows from the seed, so that a
 * browser stays signed in when the sandbox starts anew.
 */
export class Seal {
  constructor(private readonly seed: string) {}

  private sign(text: string): string {
    return createHmac('sha256', this.seed).update(text).digest('base64url');
  }

  close(content: unknown): string {
    const text = Buffer.from(JSON.stringify(content)).toString('base64url');
    return `${text}.${this.sign(text)}`;
  }

  /** `null` for anything that was not sealed here. */
  open(sealed: string): unknown {
    const [text = '', signature = ''] = sealed.split('.');
    const [given, right] = [Buffer.from(signature), Buffer.from(this.sign(text))];
    if (given.length !== right.length || !timingSafeEqual(given, right)) return null;
    return JSON.parse(Buffer.from(text, 'base64url').toString()) as unknown;
  }
}
