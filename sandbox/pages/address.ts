import type { World } from '../world';

export const websiteAddress = (world: World): string => `${world.address}/site`;

/** Articles of other web sites are hosted by the sandbox, too. */
export const articleAddress = (world: World, domain: string, name: string): string =>
  `${world.address}/articles/${domain}/${name}`;

/** Undefined if the link leads to a real web site. */
export function parseArticleAddress(world: World, link: string): { domain: string } | undefined {
  const start = `${world.address}/articles/`;
  return link.startsWith(start) ? { domain: link.slice(start.length).split('/')[0]! } : undefined;
}
