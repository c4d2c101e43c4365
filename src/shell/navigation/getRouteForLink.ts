import type { RouteParams } from '../NavigationService';
import { routesByPath } from './routes';

/** Returns the route of a link with one of these origins. Ignores params that links may not set. */
export function getRouteForLink(
  url: string,
  origins: readonly string[],
): { name: string; params?: RouteParams } | undefined {
  const origin = origins.find((each) => url.startsWith(`${each.replace(/\/+$/, '')}/`));
  if (!origin) return undefined;

  const [path = '', query] = url.slice(origin.replace(/\/+$/, '').length).split(/[?#]/);
  // The lookbehind keeps links with thousands of slashes from blocking the app.
  const route = routesByPath.get(path.replace(/^\/+|(?<!\/)\/+$/g, ''));
  if (!route) return undefined;

  const searchParams = new URLSearchParams(query);
  const params = Object.entries(route.query ?? {}).flatMap(([name, parse]) => {
    const value = parse(searchParams.get(name) ?? '');
    return value === undefined ? [] : [[name, value]];
  });
  return params.length > 0
    ? { name: route.name, params: Object.fromEntries(params) }
    : { name: route.name };
}
