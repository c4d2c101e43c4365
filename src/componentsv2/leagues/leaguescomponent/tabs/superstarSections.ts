import { isPlaystoreBuild } from '../../../../core/config';
import { orderBy, toNumber } from '../../../../core/lists';
import type { League, WinningAmountSplitup } from '../../../../core/records/league';

type SectionRule = (splitup: WinningAmountSplitup, hasOpenPrize: boolean) => boolean;

const rules = {
  welcome: (splitup) => !!splitup.new_user_league,
  revival: (splitup) => !!splitup.revival_league,
  elastic: (splitup) => !!splitup.is_expandable,
  mega: (splitup) => !!splitup.is_mega_league && !splitup.is_expandable && !splitup.new_user_league,
  super: (splitup, hasOpenPrize) =>
    !hasOpenPrize &&
    !splitup.is_mega_league &&
    !splitup.blogger_name &&
    !splitup.new_user_league &&
    !splitup.is_expandable,
  blogger: (splitup) => !!splitup.blogger_name,
  infinity: (splitup, hasOpenPrize) =>
    hasOpenPrize && !splitup.new_user_league && !splitup.revival_league && !splitup.is_expandable,
} satisfies Record<string, SectionRule>;

export type SectionName = keyof typeof rules;

interface Section {
  name: SectionName;
  leagues: League[];
}

interface Viewer {
  /** Can't join paid leagues, maybe only until the user is verified. */
  isRestricted: boolean;
  /** There are no banners during the tour for new users. */
  isTour: boolean;
  fromStore?: boolean;
}

/** Returns the sections and the positions of the banner, from top to bottom. */
export function buildSuperstarPage(
  leagues: readonly League[],
  viewer: Viewer,
): (Section | 'banner')[] {
  const { isRestricted, isTour, fromStore = isPlaystoreBuild } = viewer;

  const createSection = (name: SectionName): Section[] => {
    const rule: SectionRule = rules[name];
    const matching = leagues.filter(
      ({ winning_amount_splitup: splitup, winning_amount: prize }) =>
        !!splitup && rule(splitup, prize === 'unlimited'),
    );
    return matching.length > 0 ? [{ name, leagues: matching }] : [];
  };
  const bannerIf = (isBannerPosition: boolean): 'banner'[] =>
    isBannerPosition && !isTour ? ['banner'] : [];

  const elastic = createSection('elastic');
  const mega = createSection('mega');
  const blogger = createSection('blogger');
  const superLeagues = createSection('super').map((section) =>
    // Users who aren't verified yet see cheap leagues first.
    fromStore && isRestricted
      ? { ...section, leagues: orderBy(section.leagues, (league) => toNumber(league.entry_fee)) }
      : section,
  );

  return [
    ...createSection('welcome'),
    ...createSection('revival'),
    ...elastic,
    ...bannerIf(elastic.length > 0),
    ...mega,
    ...bannerIf(mega.length > 0),
    ...(isRestricted ? [...superLeagues, ...blogger] : [...blogger, ...superLeagues]),
    ...bannerIf(elastic.length + mega.length === 0),
    ...createSection('infinity'),
  ];
}
