/** Texts for chats. "{a}" and "{b}" are replaced by the teams. */
export const rivalMessages = [
  'Good match yesterday!',
  'You got lucky with your captain 😄',
  'Did you see that last over?',
  'I will beat you next time.',
  'Which captain are you taking today?',
  'Going with an all-rounder, they never disappoint.',
  'Bold. I am staying with the opener.',
  'Are you joining the mega league?',
  'Already in, with three squads.',
  'My vice captain scored a duck 🙈',
  'Ha! Mine took four wickets.',
  'Rematch tonight?',
  'Of course. Same league?',
  'Yes, the ₹50 one.',
  'The pitch looks slow, take spinners.',
  'Thanks for the tip!',
  'Lineups are out in ten minutes.',
  'I have to change two players now.',
  'Kabaddi at eight, are you in?',
  'Always.',
];

/**
 * Written as a conversation, so the order carries meaning: 'Done, two squads.' answers the plea
 * before it, and 'The tall one, he bats at three.' answers the question about the keeper. New
 * texts belong between such exchanges, not inside them. There are no placeholders in this list, so
 * the texts can be shown as they are.
 */
export const clubMessages = [
  'Welcome to the club! 👋',
  'Who plays tonight?',
  'Remember: best squad counts for the club.',
  'We were second last time, we can do better.',
  'I have a good feeling about this one.',
  'Please make your squads before the toss.',
  'Done, two squads.',
  'Which keeper do you take?',
  'The tall one, he bats at three.',
  'Great points everybody!',
  'Club talk after the match?',
  'I am in.',
];

/**
 * These texts stand alone instead of answering each other, so they make sense in any order. Some
 * hold '{a}' or '{b}', and one also holds '{men}': for cricket, '{b} have the better {men}.' ends
 * in 'bowlers'. A new text has to read well with any team name put in, and '{men}' needs a place
 * where a plural fits.
 */
export const lobbyMessages = [
  '{a} all the way! 💪',
  '{b} have the better {men}.',
  'Who is your captain?',
  'First time in a mega league, wish me luck',
  'No chance for {a} on this ground',
  'Good luck everybody!',
  'My whole squad is {b} today',
  'That was close!',
  'What a start',
  'Come on {a}!',
  'Points are moving 🚀',
  'I dropped him this morning…',
  'Anybody else on rank 1 right now?',
  '{b} will come back, just wait',
  'Best match of the week',
];

/** Replaces "{men}" in `lobbyMessages`. */
export const keyPlayers = { cricket: 'bowlers', football: 'forwards', kabaddi: 'raiders' };

/**
 * Pairs of a club's name and its motto. The names are all different and written without spaces.
 * `as const` keeps the pairs as readonly tuples, so both strings are known to exist when a pair is
 * destructured.
 */
export const sampleClubs = [
  ['GullyGang', 'Street cricket never ends'],
  ['MonsoonXI', 'We play in any weather'],
  ['RaidMasters', 'Kabaddi first'],
  ['ChaiBreak', 'Squads over tea'],
  ['NightWatch', 'Late matches are the best'],
  ['GoalDiggers', 'For the love of football'],
  ['SixMachine', 'Only the big ones count'],
  ['OfficeHeroes', 'Lunch break experts'],
  ['DesiLegends', 'Old friends and new squads'],
  ['LastOver', 'It is never lost'],
  ['PowerplayPals', 'First six overs are ours'],
  ['SpinWizards', 'Slow and deadly'],
  ['RiverRaiders', 'Kabaddi by the river'],
  ['YorkerYard', 'Aim at the toes'],
  ['HatTrickHub', 'Three is enough'],
  ['FullToss7', 'We hit everything'],
  ['SuperOverClub11', 'It is never over'],
  ['KonkanKrew', 'From the coast'],
  ['CoverDrive', 'Elegance first'],
  ['ThirdUmpire', 'We watch it again'],
  ['MidnightXI', 'Late matches only'],
  ['TurfTigers', 'Sunday football'],
  ['PatangPals', 'High in the sky'],
  ['SilkRoadXI', 'Always on tour'],
  ['ChaupatiChamps', 'Beach cricket'],
] as const;

/** Domain and page name. */
export const sampleArticles = [
  ['gullygyaan.example', 'pitch-report-and-probable-eleven'],
  ['videos.example', 'watch-five-players-to-pick-today'],
  ['squadtalk.example', 'captain-choices-explained'],
  ['matchdesk.example', 'the-last-five-meetings-and-what-they-tell-about-the-first-minutes'],
  ['fansnotebook.example', 'why-i-never-miss-this-match'],
] as const;
