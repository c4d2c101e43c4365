/*
 * Lists the web pages that the menu links to, in three groups: rules and help, legal texts, and
 * social networks. The lists are plain data, built once when the module loads, and keep the order
 * in which they are written. Addresses come from `webSite`: the first two groups pass a page name
 * to `inAppPageUrl`, while the networks use the ready addresses in `socialPages`.
 */
import { inAppPageUrl, socialPages } from '../../../core/webSite';

interface Page {
  title: string;
  /**
   * Given for all of `rules`, and left out in the other two lists.
   */
  description?: string;
  /**
   * The number that `require` returns for a bundled asset, so the path has to be a literal.
   */
  image: number;
  webUrl: string;
  /** For analytics. */
  event?: string;
}

/**
 * Kabaddi Points System and Responsible Gaming have no `event`, so code that reports a tap has to
 * cope with `undefined`.
 */
export const rules: readonly Page[] = [
  {
    title: 'Cricket Points System',
    description: 'Check Cricket Point System',
    image: require('../../../imagesv2/support/cricket_points.svg'),
    webUrl: inAppPageUrl('cricket-point-system'),
    event: 'ckt_point_system',
  },
  {
    title: 'Football Points System',
    description: 'Check Football Point System',
    image: require('../../../imagesv2/support/football_points.svg'),
    webUrl: inAppPageUrl('football-point-system'),
    event: 'fb_point_system',
  },
  {
    title: 'Kabaddi Points System',
    description: 'Check Kabaddi Point System',
    image: require('../../../imagesv2/support/kabaddi_points.svg'),
    webUrl: inAppPageUrl('kabaddi-point-system'),
  },
  {
    title: 'How to Play',
    description: 'Learn all about the game here',
    image: require('../../../imagesv2/support/how_to_play.svg'),
    webUrl: inAppPageUrl('how-to-play'),
    event: 'how_to_play',
  },
  {
    title: 'FAQ',
    description: 'Find answers for all queries',
    image: require('../../../imagesv2/support/faq.svg'),
    webUrl: inAppPageUrl('faq'),
    event: 'FAQ',
  },
  {
    title: 'Responsible Gaming',
    description: 'Be a responsible gamer',
    image: require('../../../imagesv2/support/responsible_gaming.svg'),
    webUrl: inAppPageUrl('beresponsible'),
  },
];

/**
 * The event names share the prefix `about_us_`. Renaming one separates its later taps from those
 * already counted.
 */
export const aboutUs: readonly Page[] = [
  {
    title: 'Terms & Conditions',
    image: require('../../../imagesv2/support/terms.svg'),
    webUrl: inAppPageUrl('terms'),
    event: 'about_us_termsandconditions',
  },
  {
    title: 'Legal',
    image: require('../../../imagesv2/support/legal.svg'),
    webUrl: inAppPageUrl('legal'),
    event: 'about_us_legal',
  },
  {
    title: 'Privacy Policy',
    image: require('../../../imagesv2/support/privacy.svg'),
    webUrl: inAppPageUrl('privacy-policy'),
    event: 'about_us_privacy',
  },
];

/**
 * Opens pages outside the app's own web site, which is why no page name is passed here.
 */
export const networks: readonly Page[] = [
  {
    title: 'Facebook',
    image: require('../../../imagesv2/support/follow_facebook.svg'),
    webUrl: socialPages.facebook,
    event: 'follow_us_facebook',
  },
  {
    title: 'Instagram',
    image: require('../../../imagesv2/support/follow_instagram.svg'),
    webUrl: socialPages.instagram,
    event: 'follow_us_instagram',
  },
  {
    title: 'Twitter',
    image: require('../../../imagesv2/support/follow_twitter.svg'),
    webUrl: socialPages.twitter,
    event: 'follow_us_twitter',
  },
  {
    title: 'YouTube',
    image: require('../../../imagesv2/support/follow_youtube.svg'),
    webUrl: socialPages.youtube,
    event: 'follow_us_youtube',
  },
  {
    title: 'Discord',
    image: require('../../../imagesv2/support/follow_discord.svg'),
    webUrl: socialPages.discord,
    event: 'follow_us_discord',
  },
];
