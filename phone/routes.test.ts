/** What only phones draw, such as a camera or a PDF, is drawn in no other test. */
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

/** Opens the screens one after the other, on the phone of a person or before anybody signs in. */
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

void test('the release for phones draws every screen', { timeout: 600_000 }, async () => {
  const runs = [openRoutes('', authRouteNames)];
  // Nothing leads away from a build that must be replaced.
  const names = (Object.keys(tabRoutes) as RouteName[]).filter((name) => name !== 'AppUpdate');
  for (const phoneNumber of new Set(names.map((name) => sceneOf(name).phoneNumber!))) {
    const remaining = names.filter((name) => sceneOf(name).phoneNumber === phoneNumber);
    // A phone waits most of the time, so that there is room for others.
    while (remaining.length > 0) runs.push(openRoutes(phoneNumber, remaining.splice(0, 30)));
  }
  await Promise.all(runs);
});
