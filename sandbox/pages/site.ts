/*
 * Serves the public web site: information pages, invitations, a contact form, placeholders for
 * social networks and two pages for affiliates. Most requests end in the route with the `:page`
 * parameter, which looks the name up first among the outside pages and then in the table of texts.
 * Site pages share a header and a footer, while the others use the plain layout. Nothing is
 * stored, so each answer depends on the request alone.
 */
import type { FastifyReply } from 'fastify';
import { path, query, refuse } from '../http';
import type { RouteGroup } from '../sandbox';
import { escapeHtml, html, page } from './page';

/**
 * The key is the last part of the URL below /site. A text is HTML that the route puts into a
 * single paragraph, which is why the one of `faq` closes and opens paragraphs in its middle but
 * has no outer tags. Links between pages are relative to /site/, so they are just keys.
 */
const pages: Record<string, readonly [title: string, text: string]> = {
  faq: [
    'FAQ',
    'Pick a squad from both teams before the match begins, join a league with it, and earn points for what your players do on the field. The best squads share the prizes.</p><p><a href="how-to-play">How to play</a></p><p><a href="contact-us">Ask us</a>',
  ],
  'how-to-play': [
    'How to play',
    'Choose a match, spend your credits on players, name a captain and a vice captain, and join a league. Substitutes step in for players who are not in the line-up.',
  ],
  'cricket-point-system': [
    'Cricket Points System',
    'Runs, boundaries, wickets, maidens and catches bring points. The captain earns double, the vice captain one and a half times.',
  ],
  'football-point-system': [
    'Football Points System',
    'Goals, assists, saves, tackles and clean sheets bring points. Cards and own goals cost some.',
  ],
  'kabaddi-point-system': [
    'Kabaddi Points System',
    'Successful raids and tackles bring points, super tackles more of them. Cards cost some.',
  ],
  terms: ['Terms & Conditions', 'You are 18 or older and live where paid play is allowed.'],
  'privacy-policy': ['Privacy Policy', 'This sandbox keeps everything in memory and forgets it.'],
  legal: ['Legal', 'Fantasy sports are a game of skill.'],
  beresponsible: ['Responsible Gaming', 'Play for fun, set yourself a limit, and take breaks.'],
  fairplay: ['Fairplay Hub', 'Every squad is locked when its match begins.'],
  'tds-policy': ['TDS Policy', '30% of your net winnings are withheld as tax when you withdraw.'],
  'gst-regulations': ['TAX Policy', 'Deposits are subject to GST.'],
  'contact-us': [
    'Contact Us',
    'Write to <a href="mailto:support@zorvani.example">support@zorvani.example</a>.',
  ],
  'message-sent': ['Thank you', 'We will write to you soon.'],
  'mentoro-make-video': ['Make a video', 'Film what you know of a match and share the link.'],
  'nft-glimmo': ['NFT Glimmo', 'Collect Glimmo by sharing Zorvani with your friends.'],
};

/** The app hides parts of the page by these class names. */
const sitePage = (title: string, content: string): string =>
  html(
    title,
    `<header class="header"><a href="faq">Zorvani</a></header>
<main class="static-page"><h1 class="page_title">${escapeHtml(title)}</h1>${content}</main>
<footer class="footer"><p>Fantasy sports for India</p></footer>`,
  );

/**
 * The relative action leads back to the address of the form, where the POST route answers. The
 * address comes from the query and stands in a quoted attribute, so it is escaped.
 */
const contactForm = (email: string): string => `
  <p class="go-back"><a href="faq">Go back</a></p>
  <form method="post" action="contact-tell-us">
    <p>Tell us what went wrong.</p>
    <input name="email" type="email" aria-label="E-mail" value="${escapeHtml(email)}">
    <textarea name="message" aria-label="Message" rows="6"></textarea>
    <button>Send</button>
  </form>`;

/**
 * Has no variable parts, so it is built once on import. It calls `html` directly because it brings
 * its own heading and goes without the header and footer of `sitePage`.
 */
const whatsNew = html(
  "What's New",
  `<main><h1 class="title">What's New</h1>
<div class="timeline" style="position: relative">
<h2>2.24</h2><p>Faster leagues, live ranks and new lucky cards.</p>
<h2>2.23</h2><p>Supersubs for every squad.</p>
</div></main>`,
);

/**
 * With an empty code, `code &&` yields the empty string, so the second paragraph disappears and
 * the invitation stays general.
 */
const invitation = (code: string): string =>
  `<p>Get the app, pick a squad and win with it.</p>
  ${code && `<p>Sign up with the code <strong>${escapeHtml(code)}</strong>, and we both get a bonus.</p>`}`;

/**
 * These names are looked up before `pages`, so a name in both would show the page from here.
 */
const outsidePages = new Map([
  ['facebook', 'Zorvani on Facebook'],
  ['instagram', 'Zorvani on Instagram'],
  ['twitter', 'Zorvani on Twitter'],
  ['youtube', 'Zorvani on YouTube'],
  ['discord', 'Zorvani on Discord'],
  ['chat', 'Support chat'],
]);

export const sitePages: RouteGroup = (app) => {
  // The router prefers fixed paths to parameters, so this route wins over `/site/:page` wherever
  // it is registered. The same holds for the contact form.
  app.get('/site/whats-new', (_request, reply) => reply.type('text/html').send(whatsNew));

  // Links that users share with friends.
  const invite = (reply: FastifyReply, code = '') =>
    reply.type('text/html').send(sitePage('Play with me on Zorvani', invitation(code)));
  // The code can come as `referral`, as `ref` or as the last part of the path, and all three links
  // show the same page. Without a parameter, the default of `invite` gives the empty code.
  app.get('/site', (request, reply) => invite(reply, query(request).optionalText('referral')));
  app.get('/site/refer', (request, reply) => invite(reply, query(request).optionalText('ref')));
  for (const build of ['s3', 's8']) {
    app.get(`/site/${build}/:code`, (request, reply) => invite(reply, path(request).text('code')));
  }

  app.get('/site/contact-tell-us', (request, reply) => {
    const form = contactForm(query(request).optionalText('email') ?? '');
    return reply.type('text/html').send(sitePage('Contact Us', form));
  });
  // Doesn't read the submitted fields. The relative target resolves to /site/message-sent, which
  // is an entry of `pages`.
  app.post('/site/contact-tell-us', (_request, reply) => reply.redirect('message-sent', 303));

  app.get('/site/:page', (request, reply) => {
    const name = path(request).text('page');
    const outside = outsidePages.get(name);
    if (outside) return reply.type('text/html').send(page(outside, '<p>Say hello.</p>'));
    // The empty array stands in for a missing entry, so that `title` is undefined and the request
    // ends with a 404.
    const [title, text] = pages[name] ?? [];
    if (!title) return refuse(404, 'No such page', 'This page does not exist.');
    return reply.type('text/html').send(sitePage(title, `<p>${text}</p>`));
  });

  // The name comes from the query and is escaped, while the number of players is fixed. The link
  // is relative and leads to /affiliate/months.
  app.get('/affiliate/home', (request, reply) => {
    const name = query(request).text('team_name');
    const text = `<p>${escapeHtml(name)} has brought 12 players this month.</p>
      <p><a href="months">Earlier months</a></p>`;
    return reply.type('text/html').send(page('Your players', text));
  });
  app.get('/affiliate/months', (_request, reply) =>
    reply.type('text/html').send(page('Earlier months', '<p>November: 9 players</p>')),
  );
};
