import { chromium, type Page } from 'playwright-core';
import { browserOptions } from '../e2e/browser';
import { openRoute } from '../e2e/openRoute';
import { serveApp } from '../e2e/serveApp';
import { signIn } from '../e2e/signInSteps';
import { privateRoomId } from '../sandbox/social/chat/rooms';
import { createSandbox, type Sandbox } from '../sandbox/server';
import { testUserNumber } from '../sandbox/users/people';
import type { User } from '../sandbox/users/users';
import { measureRatio, report } from './measureRatio';
import { buildWebApp } from './buildWebApp';
import { createWorkTimer, type MeasureWork } from './createWorkTimer';

/** Replaces the messages with a rival. */
function fillChat({ world }: Sandbox, rival: User, count: number): void {
  const me = world.users.withNumber(testUserNumber)!;
  const room = world.social.chat.openRoom(privateRoomId(me, rival));
  room.join(me.id, rival.id);
  room.messages = [];
  for (let index = 1; index <= count; index++) {
    const content = `Message ${index} of ${count}`;
    const createdAt = new Date(world.now() - (count - index) * 1000).toISOString();
    room.add({ senderId: (index % 2 ? me : rival).id, type: 'text', content, createdAt });
  }
}

/** Measures the time until the newest message is visible. Each chat may be opened only once. */
async function openChat(page: Page, timeOf: MeasureWork, { id, teamName }: User, count: number) {
  // Not the last message, since the list of chats shows that one, too.
  const newest = page.getByText(`Message ${count - 1} of ${count}`, { exact: true });
  const time = await timeOf(async () => {
    await openRoute(page, 'ChatRoom', { user_id: id, friendDetails: { friendId: id, teamName } });
    await newest.waitFor();
  });
  await page.waitForTimeout(500);
  await page.goBack();
  await newest.waitFor({ state: 'detached' });
  return time;
}

/** Compares a chat with a long history to one with a single page. */
export async function bench(): Promise<void> {
  const sandbox = createSandbox({ log: () => {} });
  const { world } = sandbox;
  const rivals = world.social.rivals.of(world.users.withNumber(testUserNumber)!);
  const rounds = Math.floor(rivals.length / 2);
  const long = rivals.slice(0, rounds);
  const short = rivals.slice(rounds, 2 * rounds);
  for (const rival of long) fillChat(sandbox, rival, 5000);
  for (const rival of short) fillChat(sandbox, rival, 50);

  const address = await serveApp(sandbox, buildWebApp('.', '.cache/web'));
  const browser = await chromium.launch(browserOptions);
  const page = await browser.newPage({ viewport: { width: 390, height: 844 } });
  await page.goto(address);
  await signIn(page);
  const timeOf = await createWorkTimer(page);
  const figure = await measureRatio(
    () => openChat(page, timeOf, long.pop()!, 5000),
    () => openChat(page, timeOf, short.pop()!, 50),
    rounds,
  );
  report('opening a chat with 5,000 messages', figure, '× one with 50', 1.5);
  await browser.close();
  await sandbox.close();
}
