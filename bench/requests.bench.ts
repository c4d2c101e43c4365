import { chromium, type Page, type Request } from 'playwright-core';
import { browserOptions } from '../e2e/browser';
import { control } from '../e2e/control';
import { openRoute } from '../e2e/openRoute';
import { serveApp } from '../e2e/serveApp';
import { signIn } from '../e2e/signInSteps';
import { createSandbox, type Sandbox } from '../sandbox/server';
import { lobbyRoomId } from '../sandbox/social/chat/rooms';
import { testUserNumber } from '../sandbox/users/people';
import { report } from './measureRatio';
import { buildWebApp } from './buildWebApp';

/** Makes random delays evenly distributed, so that all runs have the same number of requests. */
const evenRandom = `(() => {
  let last = 0;
  Math.random = () => (last = (last + (Math.sqrt(5) - 1) / 2) % 1);
})()`;

/** Resolves after a few milliseconds, when the page has processed its queue. */
const waitForTurns = `new Promise((resolve) => {
  const { port1, port2 } = new MessageChannel();
  let turns = 0;
  port1.onmessage = () => (turns++ < 20 ? port2.postMessage(0) : resolve());
  port2.postMessage(0);
})`;

/** At `/device/`, the sandbox simulates services of the phone, such as push messages. */
const isCounted = (request: Request): boolean =>
  ['fetch', 'xhr'].includes(request.resourceType()) && !request.url().includes('/device/');

/** The path, and the name of the GraphQL operation on the chat server. */
function getName(request: Request): string {
  const operation = /(?:query|mutation) (\w+)/.exec(request.postData() ?? '')?.[1] ?? '';
  return `${request.method()} ${new URL(request.url()).pathname} ${operation}`;
}

/**
 * A page whose clock only moves when a test moves it. After each second, it waits for all
 * responses, so the speed of the machine doesn't matter.
 */
class Phone {
  private requests: string[] = [];
  private pendingCount = 0;
  private now = 0;

  constructor(
    readonly page: Page,
    private readonly sandbox: Sandbox,
  ) {
    const end = () => (this.pendingCount -= 1);
    page.on('requestfinished', end);
    page.on('requestfailed', end);
    page.on('request', (request) => {
      this.pendingCount += 1;
      if (isCounted(request)) this.requests.push(getName(request));
    });
  }

  async stopTime(): Promise<void> {
    const { world } = this.sandbox;
    // The page's clock continues until it is paused, and cannot go back.
    this.now = world.now() + 20_000;
    Object.assign(world, { now: () => this.now });
    await this.page.clock.pauseAt(this.now);
  }

  async pass(seconds: number, eachSecond?: () => Promise<void>): Promise<void> {
    for (let second = 0; second < seconds; second++) {
      this.now += 1000;
      await eachSecond?.();
      await this.page.clock.runFor(1000);
      for (
        let idleTurns = 0;
        idleTurns < 5;
        idleTurns = this.pendingCount > 0 ? 0 : idleTurns + 1
      ) {
        await this.page.evaluate(waitForTurns);
      }
    }
  }

  /** Returns the requests that the page sends during `work`. */
  async during(work: () => Promise<unknown>): Promise<string[]> {
    this.requests = [];
    await work();
    return this.requests;
  }
}

function reportRequests(name: string, requests: string[], limit: number): void {
  report(name, requests.length, 'requests', limit);
  if (requests.length <= limit) return;
  for (const one of new Set(requests)) {
    const count = requests.filter((other) => other === one).length;
    console.log(`    ${String(count).padStart(3)} ${one}`);
  }
}

/** Counts the requests of one phone. On the evening of a final, there are a million phones. */
export async function bench(): Promise<void> {
  const startsAt = Date.parse('2026-03-14T09:00:00Z');
  const sandbox = createSandbox({ startsAt });
  const { matches, users } = sandbox.world;
  const address = await serveApp(sandbox, buildWebApp('.', '.cache/web'));
  const browser = await chromium.launch(browserOptions);
  const page = await browser.newPage({
    viewport: { width: 390, height: 844 },
    timezoneId: 'Asia/Kolkata',
  });
  await page.addInitScript(evenRandom);
  await page.clock.install({ time: sandbox.world.now() });
  await page.goto(address);
  await signIn(page);
  const phone = new Phone(page, sandbox);
  await phone.stopTime();
  // By then, the requests after the sign-in have finished.
  await phone.pass(20);

  const start = async () => {
    await page.reload();
    await phone.pass(20);
  };
  reportRequests('a start', await phone.during(start), 28);

  const findMatch = (status: string) =>
    matches.matches.find(
      ({ record, joined }) =>
        record.sport_id === 1 &&
        record.match_status === status &&
        joined.has(users.withNumber(testUserNumber)!),
    )!;
  const open = async (match: { id: number }, activeTab: string) => {
    await openRoute(page, 'Leagues', { matchId: match.id, sport_id: 1, activeTab });
    await phone.pass(20);
  };

  const live = findMatch('ongoing');
  await open(live, 'lobby');
  const room = lobbyRoomId(live);
  const write = () => control(sandbox, 'chat', { from: '9100000001', room, content: 'Six!' });
  reportRequests('a minute of a busy lobby', await phone.during(() => phone.pass(60, write)), 24);

  await page.getByRole('tab', { name: 'My Leagues' }).click();
  await phone.pass(5);
  await page
    .getByRole('button', { name: /^Win ₹/ })
    .first()
    .click();
  await phone.pass(20);
  reportRequests('a minute of a live match', await phone.during(() => phone.pass(60)), 12);

  const next = findMatch('upcoming');
  await control(sandbox, `matches/${next.id}`, { startsIn: 60_000 });
  await start();
  await open(next, 'joined');
  await phone.pass(5);
  reportRequests('the start of a match', await phone.during(() => phone.pass(40)), 10);

  await browser.close();
  await sandbox.close();
}
