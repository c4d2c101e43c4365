/*
 * Lets users share links about a match, list them and mark them as read. The routes find the user
 * and the match, then leave storage, review and records to `world.social.articles`. A shared link
 * first waits for its review, so it shows up in the user's own list at once but in the public list
 * only after approval. The last route renders a simple page for article addresses within the
 * sandbox.
 */
import { body, path, query, refuse, requireUser, type Fields } from '../http';
import { requireMatch } from '../matches/find';
import { escapeHtml, page } from '../pages/page';
import type { RouteGroup } from '../sandbox';
import { metadataOf } from './articles';

function linkIn(fields: Fields): string {
  const text = fields.text('link');
  const link = /^www\./i.test(text) ? `https://${text}` : text;
  const url = URL.canParse(link) ? new URL(link) : undefined;
  return url && /^https?:$/.test(url.protocol)
    ? link
    : refuse(400, 'Not a link', 'Paste the whole address of the article or video.');
}

const text =
  'The side that bats second has won here more often than not, and the ball turns from the start. ' +
  'Pick two spinners, a keeper who opens, and a captain who also bowls.';

/** Links about a match that users share in the academy. */
export const articleRoutes: RouteGroup = (app, sandbox) => {
  const url = '/user/article';
  const articles = () => sandbox.world.social.articles;

  app.get(url, (request) => {
    const user = requireUser(request);
    const shared = articles().publishedFor(requireMatch(request, query(request), 'matchId'));
    return { articles: shared.map((article) => articles().recordFor(user, article)) };
  });

  app.get(`${url}/current-user`, (request) => {
    const user = requireUser(request);
    // Contains links in review and rejected ones too, unlike `publishedFor`.
    const own = articles().by(user, requireMatch(request, query(request), 'matchId'));
    return { articles: own.map((article) => articles().recordFor(user, article)) };
  });

  app.get(`${url}/unread-articles`, (request) => {
    const user = requireUser(request);
    const shared = articles().publishedFor(requireMatch(request, query(request), 'matchId'));
    return {
      unreadArticles: shared.filter((article) => !articles().isReadBy(user, article)).length,
    };
  });

  app.get(`${url}/link-metadata`, (request) => {
    requireUser(request);
    return metadataOf(sandbox.world, linkIn(query(request)));
  });

  app.post(url, (request) => {
    const user = requireUser(request);
    const fields = body(request);
    const match = requireMatch(request, fields, 'matchId');
    const link = linkIn(fields);
    // Looks at links of any verdict, so a rejected one also blocks sharing it again for the same
    // match. `share` itself doesn't check for duplicates, so this has to come first.
    if (articles().has(match, link)) {
      return refuse(409, 'Already shared', 'Somebody has shared this link for the match before.');
    }
    // The `paid` flag marks the user's own work, which earns 50 Glimmo if the review approves it.
    articles().share({ match, by: user, link, isOwn: fields.flag('paid') });
    return {};
  });

  /** Marks an article as read. */
  app.put(url, (request) => {
    const user = requireUser(request);
    // Readers are a set, so marking an article twice adds only one view.
    const article = articles().get(body(request).id('articleId'));
    if (!article) return refuse(404, 'Article not found', 'This article is gone.');
    article.readers.add(user);
    return {};
  });

  /** The page behind the shared links. */
  app.get('/articles/:domain/:page', (request, reply) => {
    // The title comes from the last part of the path: `rain-rules` becomes "Rain rules".
    const { title } = metadataOf(sandbox.world, `${sandbox.world.url}${request.url}`);
    const content = `<p>${escapeHtml(path(request).text('domain'))}</p><p>${text}</p>`;
    return reply.type('text/html').send(page(title, content));
  });
};
