/** No other test renders components such as the camera and PDFs. */
import { test } from 'node:test';
import { defaultScene, type Scene, scenes } from '../e2e/scenes';
import { createSandbox } from '../sandbox/server';
import type { RouteName } from '../src/shell/navigation/params';
import { authRouteNames, tabRoutes } from '../src/shell/navigation/routes';
import { Phone } from './phone';
import { signIn } from './signIn';

const sceneOf = (name: RouteName): Scene => ({
  ...defaultScene,
  ...[scenes[name] ?? {}].flat()[0],
});

/** Opens the routes one after the other. Signs in first, unless the phone number is empty. */
async function openRoutes(phoneNumber: string, names: readonly RouteName[]): Promise<void> {
  const sandbox = createSandbox({ log() {} });
  const phone = new Phone(await sandbox.listen(0));
  phone.open();
  await phone.waitFor('Start');
  if (phoneNumber) await signIn(phone, sandbox.world, phoneNumber);
  for (const name of names) {
    const { previousRoute, params } = sceneOf(name);
    const given = params?.(sandbox.world);
    if (previousRoute) await phone.openRouteAndWait(previousRoute, given);
    await phone.openRouteAndWait(name, given);
  }
  phone.close();
  await sandbox.close();
}

void test('the Android release renders every screen', { timeout: 600_000 }, async () => {
  const runs = [openRoutes('', authRouteNames)];
  // There is no way back from a forced update.
  const names = (Object.keys(tabRoutes) as RouteName[]).filter((name) => name !== 'AppUpdate');
  for (const phoneNumber of new Set(names.map((name) => sceneOf(name).phoneNumber!))) {
    const remaining = names.filter((name) => sceneOf(name).phoneNumber === phoneNumber);
    // Phones wait most of the time, so several run in parallel.
    while (remaining.length > 0) runs.push(openRoutes(phoneNumber, remaining.splice(0, 30)));
  }
  await Promise.all(runs);
});
