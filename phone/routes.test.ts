/** What only phones draw, such as a camera or a PDF, is drawn in no other test. */
import { test } from 'node:test';
import { plainScene, type Scene, scenes } from '../e2e/scenes';
import { createSandbox } from '../sandbox/server';
import type { RouteName } from '../src/shell/navigation/params';
import { authRouteNames, tabRoutes } from '../src/shell/navigation/routes';
import { Phone } from './phone';
import { signIn } from './signIn';

const sceneOf = (name: RouteName): Scene => ({ ...plainScene, ...[scenes[name] ?? {}].flat()[0] });

/** Opens the screens one after the other, on the phone of a person or before anybody signs in. */
async function walk(person: string, names: readonly RouteName[]): Promise<void> {
  const sandbox = createSandbox({ log() {} });
  const phone = new Phone(await sandbox.listen(0));
  phone.open();
  await phone.see('Start');
  if (person) await signIn(phone, sandbox.world, person);
  for (const name of names) {
    const { from, params } = sceneOf(name);
    const given = params?.(sandbox.world);
    if (from) await phone.visit(from, given);
    await phone.visit(name, given);
  }
  phone.close();
  await sandbox.close();
}

void test('the release for phones draws every screen', { timeout: 600_000 }, async () => {
  const walks = [walk('', authRouteNames)];
  // Nothing leads away from a build that must be replaced.
  const names = (Object.keys(tabRoutes) as RouteName[]).filter((name) => name !== 'AppUpdate');
  for (const person of new Set(names.map((name) => sceneOf(name).person!))) {
    const own = names.filter((name) => sceneOf(name).person === person);
    // A phone waits most of the time, so that there is room for others.
    while (own.length > 0) walks.push(walk(person, own.splice(0, 30)));
  }
  await Promise.all(walks);
});
