import type { LeagueOffer } from '../../../../core/records/offers';

export const hasOffers = (offer?: LeagueOffer): boolean =>
  !!offer?.unique_nthFreeSquads_offers || !!offer?.bonus_offers_allowed;

export interface OfferLine {
  chip: string;
  /** Random if missing. */
  color?: string;
  /** How often the match has this offer. */
  count?: number;
  line: string;
}

/** Parses a label of the server: "2+1", "0+1" or "50%". Returns an empty list for others. */
function parseOfferLabel(label: string, count: number): OfferLine[] {
  const [paid = '', free] = label.split('+');
  if (free !== undefined && Number(paid) === 0) {
    return [{ chip: 'FREE ENTRY', color: '#17be1b', count, line: `GET ${count} entry FREE` }];
  }
  if (free !== undefined) {
    return [{ chip: label, count, line: `GET ${count} FREE entry on joining with ${paid} squad` }];
  }
  if (!label.includes('%')) return [];
  return [{ chip: `${label} OFF`, color: '#5956d6', line: `GET ${label} off on league entry fee` }];
}

export function getOfferLines(offer: LeagueOffer): OfferLine[] {
  const lines = Object.entries(offer.unique_nthFreeSquads_offers ?? {}).flatMap(([label, count]) =>
    parseOfferLabel(label, count),
  );
  if (!offer.bonus_offers_allowed) return lines;
  return [
    ...lines,
    { chip: '100% Bonus', color: '#0041ff', line: 'Use 100% Bonus to join league' },
  ];
}
