import assert from 'node:assert/strict';
import type { Page } from 'playwright-core';
import type { Sandbox } from '../sandbox/server';
import { player } from '../sandbox/users/people';
import { normalizeResponse } from '../src/api/http/normalizeResponse';
import { groupBy } from '../src/core/lists';
import type { RouteName } from '../src/shell/navigation/params';
import { tabRoutes } from '../src/shell/navigation/routes';
import { flow } from './flow';
import { openRoute } from './openRoute';
import { openScene } from './openScene';
import { plainScene, type Scene, scenes } from './scenes';
import { signIn } from './signInSteps';

type Habit = (value: unknown) => unknown;

/** What a record is, not what it tells. */
const IDENTITY = /^(id|data|errors|from|participants|__typename)$|_?(id|type|status|token)$/i;

const isRecord = (value: unknown): value is object => typeof value === 'object' && value !== null;

const rewrite = (response: unknown, habit: Habit): unknown => {
  if (Array.isArray(response)) return response.map((part) => rewrite(part, habit));
  if (!isRecord(response)) return response;
  const fields = Object.entries(response).map(([name, value]) => {
    const written = IDENTITY.test(name) ? value : habit(value);
    return [name, written === value ? rewrite(value, habit) : written];
  });
  return Object.fromEntries(fields);
};

/** Null for every value, and for every list and record: what the sandbox never writes. */
const habits: readonly Habit[] = [
  (value) => (isRecord(value) ? value : null),
  (value) => (isRecord(value) ? null : value),
];

interface Shown {
  name: RouteName;
  scene: Scene;
}

const all: Shown[] = Object.keys(tabRoutes)
  // Nobody can go back from there.
  .filter((name) => name !== 'AppUpdate')
  .flatMap((name) => {
    const route = name as RouteName;
    return [scenes[route] ?? plainScene].flat().map((scene) => ({ name: route, scene }));
  });

/** How many phones the prepared player has: with one it would take long. */
const PHONES = 3;

/** Opens the scenes one after the other, and answers which could not be shown. */
async function visit(page: Page, { world }: Sandbox, own: readonly Shown[], habit: Habit) {
  const failed: string[] = [];
  for (const { name, scene } of own) {
    const params = scene.params?.(world);
    const asRead = params && normalizeResponse(rewrite(JSON.parse(JSON.stringify(params)), habit));
    await openScene(page, name, scene, Object(asRead), 100);
    if (await page.getByText('This page could not be shown').count()) failed.push(name);
    await openRoute(page, 'MatchesList');
  }
  return failed;
}

flow('every screen can be shown with null for none', async ({ page, sandbox, openPhone }) => {
  const phones = Object.values(
    groupBy(all, (one) => {
      const { person = player } = one.scene;
      return person === player ? `phone ${all.indexOf(one) % PHONES}` : person;
    }),
  );
  const pages = [page];
  // One after the other: a new code makes the last one invalid.
  for (const [at, own] of phones.entries()) {
    pages[at] ??= await openPhone();
    await signIn(pages[at], own[0]?.scene.person);
  }

  const failed: string[][] = [];
  for (const habit of habits) {
    sandbox.interference.transformResponse = (response) => rewrite(response, habit);
    const visits = phones.map((own, at) => visit(pages[at]!, sandbox, own, habit));
    failed.push((await Promise.all(visits)).flat());
  }
  assert.deepEqual(failed, [[], []]);
});
