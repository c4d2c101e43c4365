/*
 * Answers the app's reward URLs with JSON lists, local pictures and a clip. The lists name
 * pictures by bare file name and `picture` turns these into URLs, while `read` loads a file from
 * this directory anew for each request that needs it. Handlers for fixed URLs send what is on
 * disk, whatever extension the URL has, so the content type header tells the client the real
 * format.
 */
import { readFileSync } from 'node:fs';
import { join } from 'node:path';
import { path, refuseMissingFile } from '../http';
import type { RouteGroup } from '../sandbox';
import { getWebSiteUrl } from '../pages/urls';
import { escapeHtml, page } from '../pages/page';
import { embedAppFont } from './embedAppFont';

const read = (name: string) => readFileSync(join(__dirname, name));
const cacheHeaders = { 'cache-control': 'public, max-age=86400' };
/**
 * Each name has one space, which is all that the `replace` below changes: "match day" becomes
 * `meme-match-day.png`.
 */
const posts = ['match day', 'lucky captain', 'last over'];
const actions = [
  { icon: 'friend-opens-post', action: 'A friend opens your post', perq: 5 },
  { icon: 'friend-signs-up', action: 'A friend signs up', amount: 10 },
  { icon: 'friend-joins-league', action: 'A friend joins a paid league', perq: 100 },
];

/** Files for "Share and earn": memes, rewards, images and videos. */
export const rewardFileRoutes: RouteGroup = (app, sandbox) => {
  const files = '/files/production';
  const picture = (name: string) => sandbox.world.file(`pictures/${name}`);

  // Double braces mean nothing in a template literal, so `{{team_name}}` reaches the client
  // unfilled.
  app.get(`${files}/influencer/influencers_post.json`, () => ({
    posts: posts.map((name, index) => ({
      id: index + 1,
      url: picture(`meme-${name.replace(' ', '-')}.png`),
      message: `{{team_name}} is ready for the ${name}. Are you? ${getWebSiteUrl(sandbox.world)}/s3/{{team_name}}`,
    })),
  }));
  // The spread comes first so that the URL replaces the bare icon name.
  app.get(`${files}/influencer/influencer_share_actions.json`, () => ({
    share_actions: actions.map((action) => ({ ...action, icon: picture(`${action.icon}.svg`) })),
  }));

  app.get(`${files}/pictures/:name`, (request, reply) => {
    const name = path(request).text('name');
    // No slash and no second dot can pass, so the name stays within `pictures`:
    // `meme-last-over.png` matches, `../clip.svg` does not.
    if (!/^[\w-]+\.(svg|png)$/.test(name)) return refuseMissingFile();
    try {
      const type = name.endsWith('.svg') ? 'image/svg+xml' : 'image/png';
      return reply
        .headers(cacheHeaders)
        .type(type)
        .send(read(`pictures/${name}`));
    } catch {
      // `readFileSync` throws if the file is absent, which would otherwise end as a server error
      // instead of a 404.
      return refuseMissingFile();
    }
  });
  /** Takes the place of social networks, and shows what was shared. */
  app.get('/networks/:name/*', (request, reply) => {
    const sharedFields = Object.entries(request.query as Record<string, string>);
    const lines = sharedFields.map(([key, value]) => `<p>${escapeHtml(`${key}: ${value}`)}</p>`);
    const title = `Shared on ${path(request).text('name')}`;
    return reply.type('text/html').send(page(title, lines.join('')));
  });

  // URLs that are fixed in the app.
  const known = {
    'influencer/static_icons/meme_upload.gif': 'upload-meme',
    'perqs/how_glimmo.png': 'how-to-get-glimmo',
    'perqs/redeem_glimmo.png': 'redeem-glimmo',
  };
  // Within this loop `path` is a URL string and hides the imported helper.
  for (const [path, name] of Object.entries(known)) {
    app.get(`${files}/${path}`, async (_request, reply) =>
      reply
        .headers(cacheHeaders)
        .type('image/svg+xml')
        .send(await embedAppFont(String(read(`pictures/${name}.svg`)))),
    );
  }
  for (const path of ['academy/academy_howto.mp4', 'perqs/glimmo.mp4']) {
    app.get(`${files}/${path}`, (_request, reply) =>
      reply.headers(cacheHeaders).type('video/webm').send(read('clip.webm')),
    );
  }
};
