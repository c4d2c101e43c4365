/*
 * Checks that tapping a notification opens its screen, for a chat message, for a push to the
 * device, and for an app launched by one. The page's `Notification` is replaced by a version that
 * also records what is shown, and a tap is a click event sent to the newest one with the given
 * title. The permission and the script are set before the first reload, so the app starts with
 * both.
 */
import assert from 'node:assert/strict';
import type { Page } from 'playwright-core';
import { privateRoomId } from '../sandbox/social/chat/rooms';
import { testUserNumber } from '../sandbox/users/people';
import { seedUser } from '../sandbox/users/seedUser';
import type { Sandbox } from '../sandbox/server';
import { requestAs } from '../test/requests';
import { flow } from './flow';
import { signIn } from './signInSteps';

/** Headless browsers show no notifications, so the page stores them for `tapNotification`. */
function keepNotifications(): void {
  const shown: Notification[] = [];
  // Real notifications are still created, so listeners that the app adds to them receive the
  // click. Static members such as `Notification.permission` are passed on to the real class.
  const RecordingNotification = new Proxy(Notification, {
    construct(Real, [title, options]: [string, NotificationOptions?]) {
      const notification = new Real(title, options);
      shown.push(notification);
      return notification;
    },
  });
  Object.assign(window, { shown, Notification: RecordingNotification });
}

/**
 * Only a type for the functions that run in the page. The array itself is put on `window` by
 * `keepNotifications`, anew with each load.
 */
declare const shown: Notification[];

async function tapNotification(page: Page, title: string): Promise<void> {
  await page.waitForFunction((text) => shown.some((each) => each.title === text), title);
  await page.evaluate((text) => {
    shown.findLast((each) => each.title === text)?.dispatchEvent(new Event('click'));
  }, title);
}

const heading = (page: Page, name: string) => page.getByRole('heading', { name, exact: true });

/** Sends the request that the app sends after a chat message. */
async function sendMessageToPlayer(sandbox: Sandbox, message: string): Promise<void> {
  const { world } = sandbox;
  const me = world.users.withNumber(testUserNumber)!;
  const rival = seedUser(world, '9811111111', { profileCreated: true, teamName: 'RaviRockets' });
  const body = { user_ids: [me.id], message, chatroom_id: privateRoomId(me, rival) };
  const { status } = await requestAs(sandbox, rival)(
    'POST',
    '/user/social/chat-notification',
    body,
  );
  assert.equal(status, 200);
}

flow('notifications open their screens, in a running app and in a closed one', async (scene) => {
  const { page, sandbox } = scene;
  await page.context().grantPermissions(['notifications']);
  await page.addInitScript(keepNotifications);
  await page.reload();
  await signIn(page);

  await sendMessageToPlayer(sandbox, 'Are you in?');
  await tapNotification(page, 'RaviRockets');
  await heading(page, 'RaviRockets').waitFor();

  const [deviceId = ''] = sandbox.devices.idsOf(testUserNumber);
  const match = sandbox.world.matches.matches.find(({ isUpcoming }) => isUpcoming);
  const toss = { title: 'Toss', body: 'at 7 pm', match_id: String(match?.id) };
  // Sent to the device directly, without a request by another user.
  sandbox.devices.send(deviceId, { type: 'push', data: toss });
  await tapNotification(page, 'Toss');
  const { t1_short_name: one, t2_short_name: other } = match!.record;
  await heading(page, `${one} VS ${other}`).waitFor();

  // The launch data has to be set before the reload, which plays the part of opening a closed app
  // from its notification.
  sandbox.devices.setLaunch(deviceId, { notification: { navigation_url: 'Streaks' } });
  await page.reload();
  await page.getByText('Unlock all for Mega reward').first().waitFor();
  // Another reload, with no new launch data set, has to bring up the app with its tabs.
  await page.reload();
  await page.getByRole('tab').first().waitFor();
});
