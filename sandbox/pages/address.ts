import type { World } from '../world';

/** Where the operator's web site stands. */
export const websiteAddress = (world: World): string => `${world.address}/site`;

/** A page elsewhere about a match. All the world's pages stand in the sandbox. */
export const articleAddress = (world: World, domain: string, name: string): string =>
  `${world.address}/articles/${domain}/${name}`;

/** What such an address says; nothing if it leads out of the sandbox. */
export function parseArticleAddress(world: World, link: string): { domain: string } | undefined {
  const start = `${world.address}/articles/`;
  return link.startsWith(start) ? { domain: link.slice(start.length).split('/')[0]! } : undefined;
}
