/** What only phones draw, such as a camera or a PDF, is drawn in no other test. */
import { test } from 'node:test';
import { scenes } from '../e2e/scenes';
import { createSandbox } from '../sandbox/server';
import type { RouteName } from '../src/shell/navigation/params';
import { authRoutes, tabRoutes } from '../src/shell/navigation/routes';
import { Phone } from './phone';
import { signIn } from './signIn';

// Nothing leads away from a build that must be replaced.
const routes = Object.keys(tabRoutes).filter((name) => name !== 'AppUpdate') as RouteName[];

/** Most of the time a phone waits for what is still to come, so that there is room for others. */
const phones = 3;

async function walk(own: number) {
  const sandbox = createSandbox({ log() {} });
  const phone = new Phone(await sandbox.listen(0));
  const show = async (name: RouteName, at: number) => {
    if (at % phones !== own) return;
    const [scene] = [scenes[name] ?? {}].flat();
    const params = scene?.params?.(sandbox.world);
    if (scene?.from) await phone.visit(scene.from, params);
    await phone.visit(name, params);
  };
  phone.open();
  await phone.see('Start');
  for (const [at, name] of authRoutes.entries()) await show(name, at);
  await phone.visit('Base');
  await signIn(phone, sandbox.world);
  for (const [at, name] of routes.entries()) await show(name, at);
  phone.close();
  await sandbox.close();
}

void test('the release for phones draws every screen', { timeout: 600_000 }, async () => {
  await Promise.all(Array.from({ length: phones }, (_, own) => walk(own)));
});
