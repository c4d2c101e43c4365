import { isPlaystoreBuild } from '../../../../core/config';
import { orderBy, toNumber } from '../../../../core/lists';
import type { League, WinningAmountSplitup } from '../../../../core/records/league';

type Holds = (splitup: WinningAmountSplitup, hasOpenPrize: boolean) => boolean;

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
} satisfies Record<string, Holds>;

export type SectionName = keyof typeof rules;

interface Section {
  name: SectionName;
  leagues: League[];
}

interface Viewer {
  /** May not play for money yet, or not at all. */
  isRestricted: boolean;
  /** The first steps of a new user go without advertising. */
  isTour: boolean;
  fromStore?: boolean;
}

/** The page of the big leagues from top to bottom: its sections, and the places for the banner. */
export function buildSuperstarPage(
  leagues: readonly League[],
  viewer: Viewer,
): (Section | 'banner')[] {
  const { isRestricted, isTour, fromStore = isPlaystoreBuild } = viewer;

  const sectionOf = (name: SectionName): Section[] => {
    const holds: Holds = rules[name];
    const held = leagues.filter(
      ({ winning_amount_splitup: splitup, winning_amount: prize }) =>
        !!splitup && holds(splitup, prize === 'unlimited'),
    );
    return held.length > 0 ? [{ name, leagues: held }] : [];
  };
  const bannerIf = (isPlace: boolean): 'banner'[] => (isPlace && !isTour ? ['banner'] : []);

  const elastic = sectionOf('elastic');
  const mega = sectionOf('mega');
  const blogger = sectionOf('blogger');
  const superLeagues = sectionOf('super').map((section) =>
    // The cheap ones first for those who have yet to prove who they are.
    fromStore && isRestricted
      ? { ...section, leagues: orderBy(section.leagues, (league) => toNumber(league.entry_fee)) }
      : section,
  );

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
