import type { World } from '../world';

export const getWebSiteUrl = (world: World): string => `${world.url}/site`;

/** Articles of other web sites are hosted by the sandbox, too. */
export const getArticleUrl = (world: World, domain: string, name: string): string =>
  `${world.url}/articles/${domain}/${name}`;

/** Undefined if the link leads to a real web site. */
export function parseArticleUrl(world: World, link: string): { domain: string } | undefined {
  const start = `${world.url}/articles/`;
  return link.startsWith(start) ? { domain: link.slice(start.length).split('/')[0]! } : undefined;
}
