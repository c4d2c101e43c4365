import type { World } from '../../world';

/** The content of a GIF message: the moving image and a still one. */
export const gifOf = ({ address }: World, word: string): string =>
  ['moving', 'still']
    .map((movement) => `${address}/gifs/${movement}/${encodeURIComponent(word)}.svg`)
    .join('||');
