/*
 * Registers the URLs under which the app finds its hosted files, with answers from constants, the
 * sandbox's world, files loaded at startup or drawing functions. JSON files mostly go through
 * `getFromBothBuckets`, which offers them under two prefixes, while images exist under the
 * production prefix alone. Image handlers pass a part of the path to a drawing function, so the
 * URL itself decides what is drawn. A lookup that finds nothing ends in `refuseMissingFile`, which
 * throws and so never returns to the handler. The last route is a wildcard that takes what no more
 * specific route has matched.
 */
import { readdirSync, readFileSync } from 'node:fs';
import { join } from 'node:path';
import type { RouteHandlerMethod } from 'fastify';
import { appAPKVersion, appIOSVersion, appPlaystoreVersion } from '../../src/core/config';
import { path, refuseMissingFile } from '../http';
import { headBall } from '../pages/headBall';
import type { RouteGroup } from '../sandbox';
import { restrictedStates } from '../users/identity';
import { day } from '../time';
import {
  drawBanner,
  drawBroadcast,
  drawCard,
  drawLeagueBanner,
  drawPerson,
  drawScene,
  drawStrip,
  drawUpdate,
} from './drawings';
import { privateLeagueBreakups } from './leagueBreakups';
import { reactionAnimation, reactionCatalogue, reactionPicture } from './reactions';
import { drawTile, isTileSubject } from './tiles';
import { embedAppFont } from './embedAppFont';

/**
 * Sent whole, with one list of questions for each direction of payment.
 */
const pendingQuestions = {
  deposited: [
    {
      title: 'When will my money arrive?',
      description:
        'A pending deposit is decided within 30 minutes. If it fails, your bank returns it.',
    },
    {
      title: 'Shall I pay again?',
      description: 'Better wait: if both payments arrive, both are added to your wallet.',
    },
  ],
  withdrawal: [
    {
      title: 'Why does it take so long?',
      description:
        'Banks need up to 48 hours. If the transfer fails, the money returns to your wallet.',
    },
    {
      title: 'Can I cancel it?',
      description: 'No, but you can deposit the money again once it has arrived.',
    },
  ],
};

/** Banned from writing in lobbies. */
const banned = '9000000007';
const banDuration = 3 * day;

/** An empty ZIP archive, as the app's package. */
const emptyPackage = Buffer.concat([Buffer.from('PK\x05\x06', 'latin1'), Buffer.alloc(18)]);

/** Sent for every video. */
const clip = readFileSync(join(__dirname, 'clip.webm'));
const duck = readFileSync(join(__dirname, 'duck.mp3'));
/**
 * Keyed by file name with its extension, as the season route looks them up. The folder is read
 * once, when the module loads, so a file added later appears only after a restart.
 */
const seasonPictures = Object.fromEntries(
  readdirSync(join(__dirname, 'season')).map((name) => [
    name,
    readFileSync(join(__dirname, 'season', name)),
  ]),
);

/** The hosted files of the servers. Those about matches are in `matches/scoreRoutes.ts`. */
export const fileRoutes: RouteGroup = (app, sandbox) => {
  const files = '/files/production';
  // The handler is shared, so a response can't differ between the two buckets.
  const getFromBothBuckets = (file: string, response: RouteHandlerMethod) => {
    app.get(`${files}/${file}`, response);
    app.get(`/files/test/${file}`, response);
  };

  // The settings are spread last so that a test can override any top-level field. The spread is
  // shallow: a `versionFile` with its own `app` replaces both platforms' versions, not just one.
  getFromBothBuckets('androidapk/verison/appversion.json', () => ({
    app: {
      android: { current_version: appAPKVersion },
      ios: { current_version: appIOSVersion },
    },
    playstore: { current_version_number: appPlaystoreVersion },
    serverMaintenance: false,
    breakMaintenance: false,
    user_experior_enabled: false,
    new_cricket_squad_selection_criteria: true,
    ...sandbox.world.settings.versionFile,
  }));
  getFromBothBuckets('androidapk/restricted_states/restricted_states.json', () => ({
    image: sandbox.world.file('androidapk/restricted_states/notice.png'),
    restricted_states: restrictedStates,
  }));
  app.get(`${files}/androidapk/zorvani.apk`, (_request, reply) =>
    reply.type('application/vnd.android.package-archive').send(emptyPackage),
  );

  getFromBothBuckets('bloggers/privateLeagueBreakups.json', () => privateLeagueBreakups);
  getFromBothBuckets('bloggers/breakups.json', () => privateLeagueBreakups);
  getFromBothBuckets('autoScalingBreakup/autoScaleBreakup.json', () => privateLeagueBreakups);
  // The file name doubles as the banner's words, since the route for `banners` draws the text that
  // stands before `.svg`.
  getFromBothBuckets('bloggers/banners.json', () => ({
    banners: [sandbox.world.file('banners/Play with the pros.svg')],
  }));
  getFromBothBuckets('options/transaction_pending_questions.json', () => pendingQuestions);

  const reactions = 'messageReactions';
  // The catalogue is given the URL of the reactions folder, below which the two routes for single
  // reactions are registered.
  getFromBothBuckets(`${reactions}/reactions.json`, () =>
    reactionCatalogue(sandbox.world.file(reactions)),
  );
  // `id` refuses anything but a positive integer with a 400, so `abc.svg` gets a 400, while a
  // number without a picture gets a 404.
  app.get(`${files}/${reactions}/:id.svg`, (request, reply) => {
    const picture = reactionPicture(path(request).id('id'));
    return picture ? reply.type('image/svg+xml').send(picture) : refuseMissingFile();
  });
  // Fastify prefers static paths to parameters, so `reactions.json` still reaches the catalogue
  // and is not read as an id.
  app.get(
    `${files}/${reactions}/:id.json`,
    (request) => reactionAnimation(path(request).id('id')) ?? refuseMissingFile(),
  );

  getFromBothBuckets('Chat/gifRestriction.json', () => ({
    gifRestriction: ['idiot', 'stupid', 'naked'],
  }));
  getFromBothBuckets('blocked-users/users.json', () => {
    const { users, startsAt } = sandbox.world;
    // Counted from the start of the world and not from the request, so the expiry stays the same
    // however often the file is loaded.
    const expiry = new Date(startsAt + banDuration).toISOString();
    // Keyed by user id. The assertion relies on the world having a user with the banned number;
    // without one, the request fails.
    return { [users.withNumber(banned)!.id]: { expiry } };
  });
  getFromBothBuckets('zvtimages/info/zvt_info.json', () => ({
    image: sandbox.world.file('season/token.svg'),
    title: 'Season tokens',
    description: [
      'Every mission of the season brings you closer to a token.',
      'Finish them all for the mega reward.',
    ],
  }));
  getFromBothBuckets('dailycheckin/game/headball/index.html', (_request, reply) =>
    reply.type('text/html').send(headBall()),
  );

  getFromBothBuckets('dailycheckin/duck_beta_daily_checkin.mp3', (_request, reply) =>
    reply.type('audio/mpeg').send(duck),
  );

  // Images
  const cacheHeaders = { 'cache-control': 'public, max-age=86400' };
  app.get(`${files}/default-profile-image/:name`, (request, reply) =>
    reply
      .headers(cacheHeaders)
      .type('image/png')
      .send(drawPerson(path(request).text('name'))),
  );
  app.get(`${files}/androidapk/update-image/:name`, (request, reply) =>
    reply
      .headers(cacheHeaders)
      .type('image/png')
      .send(drawUpdate(path(request).text('name'))),
  );
  app.get(`${files}/bloggers/banners/:name`, (request, reply) =>
    reply
      .headers(cacheHeaders)
      .type('image/png')
      .send(drawLeagueBanner(path(request).text('name'))),
  );
  app.get(`${files}/banners/appbanners/:name`, (request, reply) =>
    reply
      .headers(cacheHeaders)
      .type('image/png')
      .send(drawBroadcast(path(request).text('name'))),
  );
  // Sent without cache headers, unlike the drawings above.
  app.get(`${files}/proofs/:name`, (request, reply) =>
    reply.type('image/png').send(drawCard(path(request).text('name'))),
  );
  app.get(`${files}/uploads/:name`, (request, reply) => {
    // Uploads live in memory under generated names. The stored type is sent, as it was found when
    // the picture was kept.
    const upload = sandbox.world.uploads.get(path(request).text('name'));
    return upload ? reply.type(upload.type).send(upload.bytes) : refuseMissingFile();
  });
  const textImages = { banners: drawBanner, strips: drawStrip };
  // One route per folder, differing only in the drawing function. For `strips/Hello.svg`,
  // `drawStrip` gets "Hello" without the extension. The font is embedded after drawing, because it
  // needs the finished SVG.
  for (const [folder, draw] of Object.entries(textImages)) {
    app.get(`${files}/${folder}/:text.svg`, async (request, reply) =>
      reply
        .headers(cacheHeaders)
        .type('image/svg+xml')
        .send(await embedAppFont(draw(path(request).text('text')))),
    );
  }
  app.get(`${files}/tiles/:subject/:text.svg`, async (request, reply) => {
    const subject = path(request).text('subject');
    // The check also narrows the type, which `drawTile` needs to pick a drawing, so it has to come
    // first.
    if (!isTileSubject(subject)) return refuseMissingFile();
    const tile = drawTile(subject, path(request).text('text'));
    return reply
      .headers(cacheHeaders)
      .type('image/svg+xml')
      .send(await embedAppFont(tile));
  });
  app.get(`${files}/season/:name`, (request, reply) => {
    const drawing = seasonPictures[path(request).text('name')];
    return drawing
      ? reply.headers(cacheHeaders).type('image/svg+xml').send(drawing)
      : refuseMissingFile();
  });
  // The name is ignored: every video URL gets the same clip.
  app.get(`${files}/videos/:name`, (_request, reply) =>
    reply.headers(cacheHeaders).type('video/webm').send(clip),
  );
  /** All other images are landscapes that depend on the name. */
  app.get(`${files}/*`, (request, reply) => {
    // For a wildcard, Fastify puts the rest of the path under `*`, slashes included, so images in
    // different folders get different names.
    const file = path(request).text('*');
    // Case matters here: `a/b.jpeg` is drawn, `a/b.JPEG` is refused. Whatever the extension, the
    // answer is a PNG.
    if (!/\.(png|jpe?g|gif)$/.test(file)) return refuseMissingFile();
    return reply.headers(cacheHeaders).type('image/png').send(drawScene(file));
  });
};
