/*
 * Serves made-up GIF search results and draws the pictures they point to. The trending and search
 * routes turn words into records through `listOf`, whose image URLs lead back to the `moving` and
 * `still` routes, where `drawGif` renders the word as SVG. These routes store nothing between
 * requests: the word and the kind of movement in the URL decide the picture.
 */
import { path, query } from '../http';
import { escapeHtml } from '../pages/page';
import { pick, randomFrom, randomInt } from '../random';
import type { RouteGroup } from '../sandbox';

const colours = ['#2f6bff', '#00a878', '#f08c28', '#9b51e0', '#e24c60'];
const trending = ['Howzat!', 'Six!', 'Goal!', 'Super raid', 'Let us go', 'Oh no', 'Champion'];

function drawGif(word: string, isStill: boolean): string {
  const random = randomFrom(`gif ${word}`);
  // Drawn for still pictures too, so that the colour below is the second draw in both variants.
  // Skipping it would shift the colour pick. A draw of 4 turns into 0.4s.
  const move = `<animateTransform attributeName="transform" type="rotate" values="-9 100 75;9 100 75;-9 100 75" dur="${randomInt(random, 4, 12) / 10}s" repeatCount="indefinite"/>`;
  return `<svg xmlns="http://www.w3.org/2000/svg" width="200" height="150" viewBox="0 0 200 150">
<rect width="200" height="150" fill="${pick(random, colours)}"/>
<g>${isStill ? '' : move}<text x="100" y="84" text-anchor="middle" textLength="150" lengthAdjust="spacingAndGlyphs" fill="#fff" font-family="sans-serif" font-weight="700" font-size="30">${escapeHtml(word)}</text></g>
</svg>`;
}

/** The service that the chats use for GIFs and stickers. */
export const gifRoutes: RouteGroup = (app, sandbox) => {
  const listOf = (kind: string, words: readonly string[]) => ({
    data: words.map((word) => {
      // Encoding keeps a word within one path segment: `Six?!` becomes `Six%3F!.svg`, while a bare
      // question mark would start the query string.
      const url = (movement: string) =>
        `${sandbox.world.url}/gifs/${movement}/${encodeURIComponent(word)}.svg`;
      return {
        id: `${kind}-${word}`,
        title: word,
        images: {
          fixed_width_downsampled: { url: url('moving') },
          fixed_width_small_still: { url: url('still') },
        },
      };
    }),
  });

  app.get('/gifs/v1/:kind/trending', (request) => listOf(path(request).text('kind'), trending));

  app.get('/gifs/v1/:kind/search', (request) => {
    const searchText = query(request).text('q');
    const found = ['', '!', '?!', ' …', ' again', ' forever'].map((end) => searchText + end);
    return listOf(path(request).text('kind'), found);
  });

  for (const movement of ['moving', 'still']) {
    app.get(`/gifs/${movement}/:word.svg`, (request, reply) =>
      reply.type('image/svg+xml').send(drawGif(path(request).text('word'), movement === 'still')),
    );
  }
};
