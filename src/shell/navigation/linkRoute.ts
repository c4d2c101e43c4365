import type { RouteParams } from '../NavigationService';
import { routeAtPath } from './routes';

/** The route that a link under one of the app's own addresses opens; its query becomes params of text. */
export function linkRoute(
  url: string,
  addresses: readonly string[],
): { name: string; params?: RouteParams } | undefined {
  const address = addresses.find((own) => url.startsWith(`${own.replace(/\/+$/, '')}/`));
  if (!address) return undefined;

  const [path = '', query] = url.slice(address.replace(/\/+$/, '').length).split(/[?#]/);
  const name = routeAtPath.get(path.replace(/^\/+|\/+$/g, ''));
  if (!name) return undefined;
  return query ? { name, params: Object.fromEntries(new URLSearchParams(query)) } : { name };
}
