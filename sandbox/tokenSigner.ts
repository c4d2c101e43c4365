import { createHmac, timingSafeEqual } from 'node:crypto';

/** Signs tokens with the seed, so that browsers stay signed in when the sandbox restarts. */
export class TokenSigner {
  constructor(private readonly seed: string) {}

  private signatureOf(text: string): string {
    return createHmac('sha256', this.seed).update(text).digest('base64url');
  }

  sign(content: unknown): string {
    const text = Buffer.from(JSON.stringify(content)).toString('base64url');
    return `${text}.${this.signatureOf(text)}`;
  }

  /** Returns the content, or null if the signature is wrong. */
  verify(sealed: string): unknown {
    const [text = '', signature = ''] = sealed.split('.');
    const [actual, expected] = [Buffer.from(signature), Buffer.from(this.signatureOf(text))];
    if (actual.length !== expected.length || !timingSafeEqual(actual, expected)) return null;
    return JSON.parse(Buffer.from(text, 'base64url').toString()) as unknown;
  }
}
