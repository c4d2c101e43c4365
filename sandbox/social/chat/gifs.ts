import type { World } from '../../world';

/** The content of a GIF message: the moving image and a still one. */
export const gifOf = ({ url }: World, word: string): string =>
  ['moving', 'still']
    .map((movement) => `${url}/gifs/${movement}/${encodeURIComponent(word)}.svg`)
    .join('||');
