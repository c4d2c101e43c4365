import type { ImageSource } from 'expo-image';

import { isPlaystoreBuild } from '../../../../core/config';
import { orderBy, toNumber } from '../../../../core/lists';
import type { League, WinningAmountSplitup } from '../../../../core/records/league';

interface Section {
  title: string;
  description: string;
  source: ImageSource;
  leagues: League[];
}

interface Theme extends Omit<Section, 'leagues'> {
  holds: (splitup: WinningAmountSplitup, hasOpenPrize: boolean) => boolean;
}

const themes = {
  welcome: {
    title: 'Welcome League',
    description: 'Exclusive league for new players',
    source: require('../../../../imagesv2/leagues/welcome_league.svg'),
    holds: (splitup) => !!splitup.new_user_league,
  },
  revival: {
    title: 'Revival League',
    description: 'Less competition - Win easily',
    source: require('../../../../imagesv2/leagues/revive_league.svg'),
    holds: (splitup) => !!splitup.revival_league,
  },
  elastic: {
    title: 'Elastic League',
    description: 'Winnings will increase with more slots filled',
    source: require('../../../../imagesv2/leagues/elastic_icon.svg'),
    holds: (splitup) => !!splitup.is_expandable,
  },
  mega: {
    title: 'Mega Leagues',
    description: 'Multiple Winners',
    source: require('../../../../imagesv2/leagues/mega_contests.svg'),
    holds: (splitup) =>
      !!splitup.is_mega_league && !splitup.is_expandable && !splitup.new_user_league,
  },
  super: {
    title: 'Super League',
    description: 'Multiple Winners',
    source: require('../../../../imagesv2/leagues/pyramid_small.svg'),
    holds: (splitup, hasOpenPrize) =>
      !hasOpenPrize &&
      !splitup.is_mega_league &&
      !splitup.blogger_name &&
      !splitup.new_user_league &&
      !splitup.is_expandable,
  },
  blogger: {
    title: '',
    description: 'Special leagues just for you',
    source: require('../../../../imagesv2/leagues/special_league.svg'),
    holds: (splitup) => !!splitup.blogger_name,
  },
  infinity: {
    title: 'Infinity Battle',
    description: 'More players, More winnings',
    source: require('../../../../imagesv2/leagues/infinity_battle.svg'),
    holds: (splitup, hasOpenPrize) =>
      hasOpenPrize && !splitup.new_user_league && !splitup.revival_league && !splitup.is_expandable,
  },
} satisfies Record<string, Theme>;

type ThemeName = keyof typeof themes;

interface Viewer {
  /** May not play for money yet, or not at all. */
  isRestricted: boolean;
  /** The first steps of a new user go without advertising. */
  isTour: boolean;
  fromStore?: boolean;
}

/** The page of the big leagues from top to bottom: its sections, and the places for the banner. */
export function superstarPage(leagues: readonly League[], viewer: Viewer): (Section | 'banner')[] {
  const { isRestricted, isTour, fromStore = isPlaystoreBuild } = viewer;

  const sectionOf = (name: ThemeName): Section[] => {
    const { holds, ...heading }: Theme = themes[name];
    const held = leagues.filter(
      ({ winning_amount_splitup: splitup, winning_amount: prize }) =>
        !!splitup && holds(splitup, prize === 'unlimited'),
    );
    return held.length > 0 ? [{ ...heading, leagues: held }] : [];
  };
  const bannerIf = (isPlace: boolean): 'banner'[] => (isPlace && !isTour ? ['banner'] : []);

  const elastic = sectionOf('elastic');
  const mega = sectionOf('mega');
  const superLeagues = sectionOf('super').map((section) =>
    // The cheap ones first for those who have yet to prove who they are.
    fromStore && isRestricted
      ? { ...section, leagues: orderBy(section.leagues, (league) => toNumber(league.entry_fee)) }
      : section,
  );
  const blogger = sectionOf('blogger').map((section) => ({
    ...section,
    title: section.leagues[0]?.winning_amount_splitup?.blogger_league_description ?? '',
  }));

  return [
    ...sectionOf('welcome'),
    ...sectionOf('revival'),
    ...elastic,
    ...bannerIf(elastic.length > 0),
    ...mega,
    ...bannerIf(mega.length > 0),
    ...(isRestricted ? [...superLeagues, ...blogger] : [...blogger, ...superLeagues]),
    ...bannerIf(elastic.length + mega.length === 0),
    ...sectionOf('infinity'),
  ];
}
