import assert from 'node:assert/strict';
import { testUserNumber } from '../sandbox/users/people';
import { flow } from './flow';
import { enterNumber, signIn, submitNumber } from './signInSteps';

flow('an outdated build must be replaced', async ({ page, sandbox }) => {
  sandbox.world.settings.versionFile = { app: { android: { current_version: '9.0.0' } } };
  await page.reload();
  await page.getByRole('button', { name: 'Update now to play' }).click();
  await page.getByText('Download Completed').waitFor();
  await page.getByText('Cancel').click();
  await page.getByRole('button', { name: 'Install' }).waitFor();
  await page.getByRole('heading', { name: 'APK Downloaded Successfully !' }).waitFor();
});

flow('the maintenance screen stays until the servers are open again', async ({ page, sandbox }) => {
  const { settings } = sandbox.world;
  settings.versionFile = { serverMaintenance: true, breakMaintenance: true };
  await page.reload();
  const retry = page.getByRole('button', { name: 'RETRY' });
  await retry.waitFor();
  settings.versionFile = {};
  await retry.click();
  await retry.waitFor({ state: 'hidden' });
  await page.getByRole('button', { name: 'Start' }).waitFor();
});

flow('a wide window shows the whole phone', async ({ page }) => {
  await page.setViewportSize({ width: 1440, height: 770 });
  await page.reload();
  const { y, height } = (await page.getByTitle('Phone').boundingBox())!;
  assert.deepEqual([y, y + height], [0, 770]);
});

flow('an update is offered, downloaded and started, and not offered again', async (scene) => {
  const { page, sandbox } = scene;
  const release = { version: 'v3.0.0', release_note: 'More leagues' };
  sandbox.world.settings.update = JSON.stringify(release);
  await page.reload();
  await page.getByText('More leagues').waitFor();
  await page.getByRole('button', { name: 'DOWNLOAD UPDATE' }).click();
  const answered = page.waitForResponse('**/updates?*');
  await page.getByRole('button', { name: 'RESTART APP' }).click();

  await page.getByRole('button', { name: 'Start' }).waitFor();
  await answered;
  await page.getByText('More leagues').waitFor({ state: 'hidden' });
});

flow('a link opens its screen after the sign-in', async (scene) => {
  const { page, sandbox } = scene;
  const link = (path: string) => new URL(path, page.url()).href;
  await page.goto(link('/wallet'));
  await enterNumber(page, testUserNumber);
  await page.getByRole('heading', { name: 'Add Money' }).waitFor();

  sandbox.devices.sendTo(testUserNumber, { type: 'link', url: link('/leaderboard') });
  await page.waitForURL('**/leaderboard');
  await page.getByRole('heading', { name: 'Leaderboard' }).waitFor();
});

flow("a friend's link is kept during a forced update and the next sign-in", async (scene) => {
  const { page, sandbox } = scene;
  const { matches, sessions, settings, users } = sandbox.world;
  await signIn(page);
  const match = matches.matches.find(({ isUpcoming }) => isUpcoming)!;
  const { t1_short_name: one, t2_short_name: other } = match.record;
  const [deviceId = ''] = sandbox.devices.idsOf(testUserNumber);
  const link = new URL(`/join?c=${match.leagues[0]!.record.referral_code}`, page.url()).href;
  sandbox.devices.setLaunch(deviceId, { link });
  settings.versionFile = { app: { android: { current_version: '9.0.0' } } };
  await page.reload();
  await page.getByRole('button', { name: 'Update now to play' }).waitFor();

  settings.versionFile = {};
  sessions.end(users.withNumber(testUserNumber)!, true);
  await page.reload();
  await submitNumber(page, testUserNumber);
  await page.getByRole('heading', { name: `${one} VS ${other}`, exact: true }).waitFor();
});

flow('a user stays signed in if the sign-in server fails at the start', async (scene) => {
  const { page, sandbox } = scene;
  await signIn(page);
  sandbox.world.sessions.end(sandbox.world.users.withNumber(testUserNumber)!, false);
  sandbox.interference.add({ path: '/user/auth/refresh-token', status: 503, times: 3 });
  await page.reload();
  await page.getByRole('tab', { name: /₹/ }).waitFor();
});

flow('the browser can go back after the app was closed and opened again', async ({ page }) => {
  await signIn(page);
  await page.goBack();
  await page.getByRole('button', { name: 'YES' }).click();
  await page.getByRole('link', { name: 'Open it again' }).click();
  const home = page.getByRole('tab', { name: 'Play', selected: true });
  await home.waitFor();
  await page.goBack();
  await home.waitFor();
});

flow('the app opens and signs users in while the storage is full', async ({ page }) => {
  await page.addInitScript(() => {
    localStorage.clear();
    Storage.prototype.setItem = () => {
      throw new DOMException('The quota has been exceeded.', 'QuotaExceededError');
    };
  });
  await page.reload();
  await signIn(page);
});

flow('the app opens and signs users in while the browser refuses its storage', async ({ page }) => {
  await page.addInitScript(() => {
    Object.defineProperty(window, 'localStorage', {
      get() {
        throw new DOMException('The operation is insecure.', 'SecurityError');
      },
    });
  });
  await page.reload();
  await signIn(page);
});
