import { memo } from 'react';

import type { Id } from '../../../core/records/id';
import type { Match } from '../../../core/records/match';
import type { AppScreenProps } from '../../../shell/wrappers';
import { SportMatchCarousel } from '../matches/SportMatchCarousel';
import { SectionTitle } from './SectionTitle';

export interface SportSectionProps extends Pick<AppScreenProps, 'actions' | 'navigation'> {
  matches?: readonly Match[];
  isTour: boolean;
  userId?: Id;
}

const titles = { football: 'Fantasy Football ', kabaddi: 'Fantasy Kabaddi ' };

/** For football and kabaddi. Cricket has its own `CricketSection`. */
export const SportSection = memo(function SportSection(
  props: SportSectionProps & { sport: keyof typeof titles },
) {
  const { sport, matches = [], isTour, ...shared } = props;
  if (matches.length === 0) return null;
  return (
    <>
      <SectionTitle title={titles[sport]} sport={sport} isDimmed={isTour} />
      <SportMatchCarousel
        matches={matches}
        matchesLength={matches.length}
        sportType={sport}
        {...shared}
      />
    </>
  );
});
