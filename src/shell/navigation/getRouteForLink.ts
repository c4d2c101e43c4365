import type { RouteParams } from '../NavigationService';
import { routesByPath } from './routes';

/** The route that a link under one of the app's own addresses opens, with the params that it may set. */
export function getRouteForLink(
  url: string,
  addresses: readonly string[],
): { name: string; params?: RouteParams } | undefined {
  const address = addresses.find((own) => url.startsWith(`${own.replace(/\/+$/, '')}/`));
  if (!address) return undefined;

  const [path = '', query] = url.slice(address.replace(/\/+$/, '').length).split(/[?#]/);
  const route = routesByPath.get(path.replace(/^\/+|\/+$/g, ''));
  if (!route) return undefined;

  const given = new URLSearchParams(query);
  const params = Object.entries(route.query ?? {}).flatMap(([name, read]) => {
    const value = read(given.get(name) ?? '');
    return value === undefined ? [] : [[name, value]];
  });
  return params.length > 0
    ? { name: route.name, params: Object.fromEntries(params) }
    : { name: route.name };
}
