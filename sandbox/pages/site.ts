import { path, refuse } from '../http';
import type { Area } from '../sandbox';
import { page } from './page';

const pages: Record<string, readonly [title: string, text: string]> = {
  faq: [
    'FAQ',
    'Pick a squad from both teams before the match begins, join a league with it, and earn points for what your players do on the field. The best squads share the prizes.',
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
  'contact-us': ['Contact Us', 'Write to support@zorvani.example.'],
  'contact-tell-us': ['Contact Us', 'Tell us what went wrong.'],
  'whats-new': ["What's New", 'Faster leagues, live ranks and new lucky cards.'],
  'mentoro-make-video': ['Make a video', 'Film what you know of a match and share the link.'],
  'nft-glimmo': ['NFT Glimmo', 'Collect Glimmo by sharing Zorvani with your friends.'],
};

/** The operator's web site. */
export const sitePages: Area = (app) => {
  app.get('/site/:page', (request, reply) => {
    const [title, text] = pages[path(request).text('page')] ?? [];
    if (!title) return refuse(404, 'No such page', 'This page does not exist.');
    return reply.type('text/html').send(page(title, `<p>${text}</p>`));
  });
};
