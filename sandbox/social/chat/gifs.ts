import type { World } from '../../world';

/** A GIF of the service as a message holds it. */
export const gifOf = ({ address }: World, word: string): string =>
  ['moving', 'still']
    .map((movement) => `${address}/gifs/${movement}/${encodeURIComponent(word)}.svg`)
    .join('||');
