import type { Sandbox } from '../sandbox';
import { minute } from '../time';
import type { World } from '../world';

declare module '../world' {
  interface World {
    readonly codes: Codes;
  }
}

const lifetime = 10 * minute;
/** In ms. The app listens for messages only after it has opened the screen for the code. */
const smsDelay = 1500;
const maxAttempts = 3;

interface Code {
  code: string;
  endsAt: number;
  attemptsLeft: number;
}

type Verdict = { isRight: true } | { isRight: false; attemptsLeft: number };

/** OTPs. Each phone number, email address or reference has only its latest one. */
export class Codes {
  private readonly sent = new Map<string, Code>();
  private readonly random;

  constructor(private readonly world: World) {
    this.random = world.random('codes');
  }

  issue(recipient: string, digits = 4): string {
    const code = String(Math.floor(this.random() * 10 ** digits)).padStart(digits, '0');
    this.sent.set(recipient, {
      code,
      endsAt: this.world.now() + lifetime,
      attemptsLeft: maxAttempts,
    });
    return code;
  }

  last(recipient: string): string | undefined {
    return this.sent.get(recipient)?.code;
  }

  /** Counts failed attempts. A correct code stays valid until `useUp`. */
  check(recipient: string, code: string): Verdict {
    const sent = this.sent.get(recipient);
    if (!sent || sent.attemptsLeft === 0 || sent.endsAt <= this.world.now()) {
      return { isRight: false, attemptsLeft: 0 };
    }
    if (sent.code === code) return { isRight: true };
    sent.attemptsLeft--;
    return { isRight: false, attemptsLeft: sent.attemptsLeft };
  }

  useUp(recipient: string): void {
    this.sent.delete(recipient);
  }
}

/** Logs the code, and sends it to the user's devices as an SMS. */
export function sendCode(sandbox: Sandbox, mobileNumber: string, digits?: number): void {
  const code = sandbox.world.codes.issue(mobileNumber, digits);
  sandbox.log(`Code for ${mobileNumber}: ${code}`);
  const text = `${code} is your Zorvani code. Do not share it with anyone.`;
  setTimeout(() => sandbox.devices.sendSms(mobileNumber, text), smsDelay).unref();
}
