/*
 * Answers requests for hosted JSON files, the head ball page and a GIF service. The lists of GIFs
 * only contain addresses, which lead back to the last routes here, where drawGif draws the word in
 * the address as an SVG. Nothing is stored, because a picture follows entirely from its word and
 * whether it moves.
 */
import { between, pick, randomFrom } from '../matches/random';
import { escapeHtml } from '../pages/page';
import { path, query } from '../http';
import type { Area } from '../server';
import { day } from './days';
import { headBall } from './headBall';

/** On a break, and not polite in the lobbies either. */
const banned = '9000000007';
const colours = ['#2f6bff', '#00a878', '#f08c28', '#9b51e0', '#e24c60'];

/** A moving picture of a word. */
function drawGif(word: string, isStill: boolean): string {
  // Seeded with the word, so the same word has the same colour and speed at each request.
  const random = randomFrom(`gif ${word}`);
  // Built for still pictures too, although they leave it out: it draws from random before the
  // colour is picked, so both forms of a word get the same colour. A draw of 7 gives a turn of 0.7
  // seconds.
  const move = `<animateTransform attributeName="transform" type="rotate" values="-9 100 75;9 100 75;-9 100 75" dur="${between(random, 4, 12) / 10}s" repeatCount="indefinite"/>`;
  // The word comes from the address, so it is escaped to keep characters such as < from breaking
  // the SVG. textLength squeezes or stretches it to 150 of the 200 units.
  return `<svg xmlns="http://www.w3.org/2000/svg" width="200" height="150" viewBox="0 0 200 150">
<rect width="200" height="150" fill="${pick(random, colours)}"/>
<g>${isStill ? '' : move}<text x="100" y="84" text-anchor="middle" textLength="150" lengthAdjust="spacingAndGlyphs" fill="#fff" font-family="sans-serif" font-weight="700" font-size="30">${escapeHtml(word)}</text></g>
</svg>`;
}

/** What the chats and the daily game load from elsewhere: hosted files and the service for GIFs. */
export const hostedRoutes: Area = (app, sandbox) => {
  const hosted = (file: string, answer: () => unknown) => {
    // The same file is offered under both folders.
    for (const files of ['production', 'test']) app.get(`/files/${files}/${file}`, answer);
  };
  hosted('Chat/gifRestriction.json', () => ({ gifRestriction: ['idiot', 'stupid', 'naked'] }));
  hosted('blocked-users/users.json', () => {
    const { users, startsAt } = sandbox.world;
    // Counted from the start of the world, so the expiry stays the same however often it is asked
    // for.
    const expiry = new Date(startsAt + 3 * day).toISOString();
    return { [users.withNumber(banned)!.id]: { expiry } };
  });
  hosted('zvtimages/info/zvt_info.json', () => ({
    image: sandbox.world.file('zvtimages/info/token.png'),
    title: 'Season tokens',
    description: [
      'Every mission of the season brings you closer to a token.',
      'Finish them all for the mega reward.',
    ],
  }));
  for (const files of ['production', 'test']) {
    // Not registered through hosted, because the content type has to be set on the reply.
    app.get(`/files/${files}/dailycheckin/game/headball/index.html`, (_request, reply) =>
      reply.type('text/html').send(headBall()),
    );
  }

  const listOf = (kind: string, words: readonly string[]) => ({
    data: words.map((word) => {
      // Encoding matters for words such as "goal?!", where a bare question mark would begin the
      // query and cut off the rest.
      const address = (movement: string) =>
        `${sandbox.world.address}/gifs/${movement}/${encodeURIComponent(word)}.svg`;
      return {
        id: `${kind}-${word}`,
        title: word,
        images: {
          fixed_width_downsampled: { url: address('moving') },
          fixed_width_small_still: { url: address('still') },
        },
      };
    }),
  });
  const trending = ['Howzat!', 'Six!', 'Goal!', 'Super raid', 'Let us go', 'Oh no', 'Champion'];
  app.get('/gifs/v1/:kind/trending', (request) => listOf(path(request).text('kind'), trending));
  app.get('/gifs/v1/:kind/search', (request) => {
    const wanted = query(request).text('q');
    // A search always finds six results: "goal" gives "goal", "goal!", "goal?!" and so on.
    const found = ['', '!', '?!', ' …', ' again', ' forever'].map((end) => wanted + end);
    return listOf(path(request).text('kind'), found);
  });
  for (const movement of ['moving', 'still']) {
    app.get(`/gifs/${movement}/:word.svg`, (request, reply) =>
      reply.type('image/svg+xml').send(drawGif(path(request).text('word'), movement === 'still')),
    );
  }
};
