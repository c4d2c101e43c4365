import type { Sandbox } from '../sandbox';
import type { World } from '../world';
import { minute } from '../time';

declare module '../world' {
  interface World {
    readonly codes: Codes;
  }
}

const lifetime = 10 * minute;
/** A message takes a moment; the app begins to listen when it shows the code's screen. */
const smsDelay = 1500;
const maxAttempts = 3;

interface Code {
  code: string;
  endsAt: number;
  attemptsLeft: number;
}

type Verdict = { isRight: true } | { isRight: false; attemptsLeft: number };

/** One-time codes: the newest one of each phone number, mail address or other reference. */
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

  /** A wrong try counts. The code stays good until it is used up. */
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

/** Sends a code to a phone: into the log, and as a message to the devices of the number. */
export function sendCode(sandbox: Sandbox, mobileNumber: string, digits?: number): void {
  const code = sandbox.world.codes.issue(mobileNumber, digits);
  sandbox.log(`Code for ${mobileNumber}: ${code}`);
  const text = `${code} is your Zorvani code. Do not share it with anyone.`;
  setTimeout(() => sandbox.devices.sendSms(mobileNumber, text), smsDelay).unref();
}
