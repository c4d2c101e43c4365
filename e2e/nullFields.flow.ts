import assert from 'node:assert/strict';
import type { Page } from 'playwright-core';
import type { Sandbox } from '../sandbox/server';
import { testUserNumber } from '../sandbox/users/people';
import { normalizeResponse } from '../src/api/http/normalizeResponse';
import { groupBy } from '../src/core/lists';
import type { RouteName } from '../src/shell/navigation/params';
import { tabRoutes } from '../src/shell/navigation/routes';
import { flow } from './flow';
import { openRoute } from './openRoute';
import { openScene } from './openScene';
import { defaultScene, type Scene, scenes } from './scenes';
import { signIn } from './signInSteps';

type ReplaceValue = (value: unknown) => unknown;

/** Fields that identify an object or its type. They keep their values. */
const KEPT_FIELDS = /^(id|data|errors|from|participants|__typename)$|_?(id|type|status|token)$/i;

const isRecord = (value: unknown): value is object => typeof value === 'object' && value !== null;

const replaceValues = (response: unknown, replace: ReplaceValue): unknown => {
  if (Array.isArray(response)) return response.map((part) => replaceValues(part, replace));
  if (!isRecord(response)) return response;
  const fields = Object.entries(response).map(([name, value]) => {
    const replaced = KEPT_FIELDS.test(name) ? value : replace(value);
    return [name, replaced === value ? replaceValues(value, replace) : replaced];
  });
  return Object.fromEntries(fields);
};

/** Null for all simple values, then for all arrays and objects. The sandbox never sends null. */
const replacements: readonly ReplaceValue[] = [
  (value) => (isRecord(value) ? value : null),
  (value) => (isRecord(value) ? null : value),
];

interface RouteScene {
  name: RouteName;
  scene: Scene;
}

const routeScenes: RouteScene[] = Object.keys(tabRoutes)
  // There is no way back from a forced update.
  .filter((name) => name !== 'AppUpdate')
  .flatMap((name) => {
    const route = name as RouteName;
    return [scenes[route] ?? defaultScene].flat().map((scene) => ({ name: route, scene }));
  });

/** Several phones share the scenes of the default user, since one would take too long. */
const PHONE_COUNT = 3;

/** Opens the scenes one after the other. Returns those that showed an error page. */
async function openScenes(
  page: Page,
  { world }: Sandbox,
  assigned: readonly RouteScene[],
  replace: ReplaceValue,
) {
  const failed: string[] = [];
  for (const { name, scene } of assigned) {
    const params = scene.params?.(world);
    const normalizedParams =
      params && normalizeResponse(replaceValues(JSON.parse(JSON.stringify(params)), replace));
    await openScene(page, name, scene, Object(normalizedParams), 100);
    if (await page.getByText('This page could not be shown').count()) failed.push(name);
    await openRoute(page, 'MatchesList');
  }
  return failed;
}

flow('every screen can be shown if the servers send null', async ({ page, sandbox, openPhone }) => {
  const phones = Object.values(
    groupBy(routeScenes, (one) => {
      const { phoneNumber = testUserNumber } = one.scene;
      return phoneNumber === testUserNumber
        ? `phone ${routeScenes.indexOf(one) % PHONE_COUNT}`
        : phoneNumber;
    }),
  );
  const pages = [page];
  // Not in parallel, since a new code makes the previous one invalid.
  for (const [index, assigned] of phones.entries()) {
    pages[index] ??= await openPhone();
    await signIn(pages[index], assigned[0]?.scene.phoneNumber);
  }

  const failed: string[][] = [];
  for (const replace of replacements) {
    sandbox.interference.transformResponse = (response) => replaceValues(response, replace);
    const visits = phones.map((assigned, index) =>
      openScenes(pages[index]!, sandbox, assigned, replace),
    );
    failed.push((await Promise.all(visits)).flat());
  }
  assert.deepEqual(failed, [[], []]);
});
