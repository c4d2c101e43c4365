/**
 * `npm run wander -- SEED MINUTES` uses the app randomly, with a bad connection. After each step,
 * it checks whether the app's messages match the ledger, and whether the home screen can be
 * reached. The same seed repeats the same steps, unless the machine is busy. Failed steps are saved
 * as screenshots.
 */
import { mkdirSync, mkdtempSync, rmSync } from 'node:fs';
import { chromium, type Browser, type Page } from 'playwright-core';
import { buildWebApp } from '../bench/buildWebApp';
import { pick, randomFrom, randomInt, type Random } from '../sandbox/random';
import { createSandbox, type Sandbox } from '../sandbox/server';
import { testUserNumber } from '../sandbox/users/people';
import type { User } from '../sandbox/users/users';
import { formatIndianCurrency } from '../src/core/format/currency';
import { browserOptions, phone } from './browser';
import { openRoute } from './openRoute';
import { endCheckout, tapPaymentButton } from './paymentSteps';
import { fakeSystemBars } from './phoneBars';
import { serveApp } from './serveApp';
import { button, signIn } from './signInSteps';

const folder = '.cache/wander';

/** Provided by `page.exposeFunction`. */
declare const reportMessage: (text: string) => void;

interface Session {
  page: Page;
  sandbox: Sandbox;
  random: Random;
  user: User;
  /** The app's messages since the step has started. */
  messages: Set<string>;
}

/** Mostly the default user, otherwise a new user or the captain of a club. */
const phoneNumbers = [testUserNumber, testUserNumber, testUserNumber, '9000000002', '9100000000'];

/** Counts each type of payment, and recognizes the messages for success and failure. */
const moneyOperations: {
  name: string;
  count: (session: Session) => number;
  done: RegExp;
  failed: RegExp;
}[] = [
  {
    name: 'entries',
    count: ({ sandbox, user }) =>
      sandbox.world.matches.matches
        .flatMap(({ joined }) => [...(joined.get(user)?.values() ?? [])])
        .reduce((sum, squads) => sum + squads.length, 0),
    done: /League Joined Successfully|League Creation Success/,
    failed: /Join League Failed|Not joined yet|League Joined Failed|League Creation Failed/,
  },
  {
    name: 'deposits',
    count: (session) => postings(session, 'Deposited').filter(isSuccess).length,
    done: /Deposit Success|Payment Success/,
    failed: /Unable to add money|Payment failed|Payment not completed/,
  },
  {
    name: 'payouts',
    count: (session) => postings(session, 'Withdrawal').filter(hasNotFailed).length,
    done: /Withdraw(al)? Success|Withdrawal in progress|It's Pending/,
    failed: /Withdraw(al)? failed/i,
  },
];

type Posting = ReturnType<Sandbox['world']['ledger']['postings']>[number];
const isSuccess = ({ transaction_status: status }: Posting) => status === 'success';
const hasNotFailed = ({ transaction_status: status }: Posting) => status !== 'failed';
const postings = ({ sandbox, user }: Session, type: string) =>
  sandbox.world.ledger.postings(user.id).filter((one) => one.transaction_type === type);

/** Clicks a random visible element. Text fields are filled in. */
async function touchSomething({ page, random }: Session): Promise<void> {
  const targets = await page.evaluate(() => {
    const all =
      'button, a, input, textarea, [role=button], [role=tab], [role=radio], [role=checkbox]';
    return [...document.querySelectorAll<HTMLElement>(all)].flatMap((node) => {
      const box = node.getBoundingClientRect();
      const [x, y] = [box.x + box.width / 2, box.y + box.height / 2];
      const isOnTop = node.contains(document.elementFromPoint(x, y));
      const isField = node.matches('input, textarea');
      return isOnTop && !/log ?out/i.test(node.innerText) ? [{ x, y, isField }] : [];
    });
  });
  if (targets.length === 0) return;
  const { x, y, isField } = pick(random, targets);
  await page.mouse.click(x, y);
  if (isField) await page.keyboard.type(pick(random, ['100', 'Sixer', '9812345678', 'ravi@amber']));
}

/** Each starts on the home screen, and may end on any screen. */
const activities: Record<string, (session: Session) => Promise<void>> = {
  'looks around': async (session) => {
    for (let touches = randomInt(session.random, 4, 16); touches > 0; touches--) {
      if (session.random() < 0.15) await session.page.goBack();
      else await touchSomething(session);
      await session.page.waitForTimeout(randomInt(session.random, 50, 1200));
    }
  },
  'joins a league': async (session) => {
    const { page, sandbox, random, user } = session;
    const open = sandbox.world.matches.matches.filter(
      (match) => match.isUpcoming && !match.isClosed && match.squads.of(user).length > 0,
    );
    if (open.length === 0) return;
    const match = pick(random, open);
    const league = pick(
      random,
      match.leagues.filter(({ freeSlots, record }) => freeSlots > 0 && record.entry_fee <= 1000),
    );
    const { match_id, sport_id } = match.record;
    await openRoute(page, 'Leagues', { matchId: match_id, sport_id });
    await openRoute(page, 'JoinLeague', { league_id: league.record.id, match_id });
    await tapPaymentButton(
      page.getByRole('button', { name: /^JOIN (WITH|FOR)/ }).last(),
      pick(random, ['click', 'dblclick']),
    );
  },
  'makes a deposit': async ({ page, random }) => {
    await openRoute(page, 'AddMoney', { deposit_amount: pick(random, [25, 100, 500]) });
    await button(page, 'ADD MONEY').click();
    const ways = ['Pay by UPI', 'Pay by card', 'Let the bank decline it', 'Cancel'];
    await endCheckout(page, pick(random, ways));
  },
  withdraws: async ({ page, random }) => {
    await openRoute(page, 'Withdraw');
    await button(page, 'Amount').click({ timeout: 8000 });
    for (const key of pick(random, ['100', '150'])) await button(page, key).click();
    await page.getByRole('button', { name: /^WITHDRAW ₹/ }).click();
    // Only shown if tax is deducted.
    await button(page, 'PROCEED')
      .dblclick({ timeout: 3000 })
      .catch(() => {});
  },
};

/** Apply to the POST requests of a step. */
const networkConditions: Record<string, (session: Session) => void | Promise<void>> = {
  'with a good connection': () => {},
  'with lost responses': (session) => disturbRequests(session, { lost: true }),
  'with late responses': (session) => disturbRequests(session, { delay: 9000 }),
  'with a failing server': (session) => disturbRequests(session, { status: 500 }),
  'and loses the connection': async ({ page, random }) => {
    await page.waitForTimeout(randomInt(random, 500, 4000));
    await page.context().setOffline(true);
    await page.waitForTimeout(randomInt(random, 2000, 15_000));
  },
  'and restarts the app': async ({ page, random }) => {
    await page.waitForTimeout(randomInt(random, 2000, 5000));
    await page.reload();
  },
};

function disturbRequests(
  { sandbox }: Session,
  how: { lost?: true; delay?: number; status?: number },
): void {
  for (const path of ['/match/leagues', '/user/wallet', '/user/payments']) {
    sandbox.interference.add({ path, method: 'POST', ...how });
  }
}

/** Waits until there have been no new messages for nine seconds, and nothing is loading. */
async function waitUntilIdle({ page, messages }: Session): Promise<void> {
  for (let seconds = 0, calm = 0, heard = messages.size; calm < 9 && seconds < 100; seconds++) {
    await page.waitForTimeout(1000);
    const isBusy = await page.locator('[aria-busy=true]:visible').count();
    calm = messages.size > heard || isBusy ? 0 : calm + 1;
    heard = messages.size;
  }
}

/** Goes back until the home screen is visible, and confirms dialogs. */
async function goHome({ page }: Session): Promise<boolean> {
  const home = page.getByRole('tab', { name: 'Play', selected: true });
  for (let steps = 0; steps < 25; steps++) {
    const isAsked = await page.getByRole('dialog').last().isVisible();
    if (!isAsked && (await home.isVisible())) return true;
    const yes = page.getByRole('button', { name: /^(YES|LEAVE|DISCARD)/i }).last();
    if (isAsked && (await yes.isVisible())) await yes.click();
    else await page.goBack();
    await page.waitForTimeout(700);
  }
  return false;
}

/** Runs an activity under a network condition. Returns its results and faults. */
async function runStep(session: Session, activity: string, condition: string) {
  const { page, sandbox, messages, user } = session;
  messages.clear();
  const before = moneyOperations.map(({ count }) => count(session));
  const [activityResult] = await Promise.allSettled([
    activities[activity]!(session),
    networkConditions[condition]!(session),
  ]);
  await page.context().setOffline(false);
  sandbox.interference.clear();
  await waitUntilIdle(session);

  const results: string[] = activityResult.status === 'rejected' ? ['did not finish'] : [];
  const faults: string[] = [];
  const all = [...messages].join(' | ');
  moneyOperations.forEach(({ name, count, done, failed }, index) => {
    const difference = count(session) - before[index]!;
    if (difference > 0) results.push(`${difference} ${name}`);
    const isReported = done.test(all) === difference > 0 && !(difference > 0 && failed.test(all));
    if (difference > 1 || !isReported)
      faults.push(`${difference} ${name}, but the app showed: ${all || 'nothing'}`);
  });
  if (!(await goHome(session))) faults.push(`no way home from ${page.url()}`);
  const total = sandbox.world.ledger.walletBalance(user.id).total_amount;
  const tab = total > 0 ? `Wallet, ${formatIndianCurrency(total, true)}` : 'Wallet';
  await page
    .getByRole('tab', { name: tab, exact: true })
    .waitFor()
    .catch(() => faults.push(`the wallet's tab does not say ${total}`));
  return { results, faults };
}

async function runSession(
  browser: Browser,
  app: string,
  seed: string,
  until: number,
): Promise<number> {
  const random = randomFrom(seed);
  const sandbox = createSandbox();
  const page = await browser.newPage({ ...phone, viewport: { width: 390, height: 844 } });
  const number = pick(random, phoneNumbers);
  const session: Session = {
    page,
    sandbox,
    random,
    user: sandbox.world.users.withNumber(number)!,
    messages: new Set(),
  };
  page.setDefaultTimeout(12_000);
  await page.exposeFunction('reportMessage', (text: string) => session.messages.add(text));
  await page.addInitScript(() => {
    const news =
      /Success|Failed|Unable|Still checking|not completed|Not joined yet|in progress|Pending/i;
    setInterval(() => {
      const lines = document.body?.innerText.split('\n') ?? [];
      for (const line of lines) if (news.test(line)) reportMessage(line);
    }, 200);
  });
  await fakeSystemBars(page);
  await page.goto(await serveApp(sandbox, app));
  await signIn(page, number);
  console.log(`${seed}: ${number}`);
  let faultCount = 0;
  for (let step = 1; step <= 12 && Date.now() < until; step++) {
    const activity = pick(random, Object.keys(activities));
    const condition = pick(random, Object.keys(networkConditions));
    const { results, faults } = await runStep(session, activity, condition);
    const line = [`${activity} ${condition}`, ...results].join(', ');
    console.log(`${faults.length > 0 ? '✗' : '✓'} ${step} ${line}`);
    if (faults.length === 0) continue;
    for (const fault of faults) console.log(`    ${fault}`);
    await page.screenshot({ path: `${folder}/${seed}-${step}.png` });
    await page.goto(new URL('/', page.url()).href);
    faultCount += faults.length;
  }
  await page.close();
  await sandbox.close();
  return faultCount;
}

async function run([seed = '1', minutes = '5']: string[]): Promise<void> {
  mkdirSync(folder, { recursive: true });
  const app = buildWebApp('.', mkdtempSync(`${folder}/app-`));
  const browser = await chromium.launch(browserOptions);
  const until = Date.now() + Number(minutes) * 60_000;
  let faultCount = 0;
  for (let session = 1; Date.now() < until; session++) {
    faultCount += await runSession(browser, app, `${seed}.${session}`, until);
  }
  await browser.close();
  rmSync(app, { recursive: true });
  console.log(`\n${faultCount} ${faultCount === 1 ? 'thing' : 'things'} went wrong.`);
  process.exit(faultCount > 0 ? 1 : 0);
}

void run(process.argv.slice(2));
