import { isMultiplier } from '../../../../core/leagues/leagueLists';
import { toNumber } from '../../../../core/lists';
import type { League } from '../../../../core/records/league';
import {
  countRemainingBonusSquads,
  formatFreeSquads,
  getChipColor,
  getRemainingFreeSquads,
  groupFreeSquads,
  splitPaidAndFree,
} from '../card/freeSquads';
import { isConfirmed } from '../card/leagueLabels';

interface InfoBadge {
  chip?: string;
  color?: string;
  text: string;
  /** Takes only half of the row. */
  isShort?: boolean;
}

function isLeagueConfirmed(league: League): boolean {
  if (isMultiplier(league)) return toNumber(league.total_count) >= 8;
  const { league_type: type } = league;
  return (type === 'pyramid' || type === 'all_star') && isConfirmed(league);
}

/** Explains the badges on a league's card, and lists further conditions. */
export function getInfoBadges(league: League): InfoBadge[] {
  const { winning_amount_splitup: splitup = {} } = league;
  const { multipleEntries: entries = 0 } = splitup;
  const { minimum_entries: minimum, winnings_adjustable: isAdjustable } = splitup;
  const withBonus = countRemainingBonusSquads(league);
  const free = getRemainingFreeSquads(league);
  const offers = groupFreeSquads(free, [10, 20]);

  const badges: (InfoBadge | false | undefined)[] = [
    isLeagueConfirmed(league) && { chip: 'C', text: 'Confirmed League', isShort: true },
    entries > 1
      ? { chip: `${entries}M`, text: `${entries} multiple entries are allowed`, isShort: true }
      : splitup.multipleEntryAllowed &&
        free.length === 0 && { chip: 'M', text: 'multiple entry is allowed', isShort: true },
    isAdjustable && { chip: 'A', text: 'Adjustable League', isShort: true },
    withBonus > 0 && {
      chip: '100% Bonus',
      color: '#0041FF',
      text: `Join with 100% Bonus with ${withBonus} ${withBonus === 1 ? 'squad' : 'squads'}`,
    },
    league.max_limit === 'unlimited' &&
      !!minimum && { text: `Min. squads required to continue : ${minimum}` },
    isAdjustable &&
      league.league_type === 'pyramid' &&
      !!minimum && {
        text: 'Min. squads required to continue = More than no. of total winners',
      },
    ...offers.map((offer, index) => {
      const [paid, freeCount] = splitPaidAndFree(offer);
      return {
        chip: formatFreeSquads(offer),
        color: getChipColor(index, offers.length),
        text:
          paid === '0'
            ? 'You got FREE entry'
            : `Get ${freeCount} Free entry on joining ${paid} squads`,
      };
    }),
  ];
  return badges.filter((badge) => !!badge);
}
