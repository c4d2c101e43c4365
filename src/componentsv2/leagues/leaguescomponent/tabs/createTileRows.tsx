import type { ComponentType } from 'react';

import type { League } from '../../../../core/records/league';
import type { LeagueRow } from './LeagueRows';
import type { LeagueTab } from './leagueTab';
import type { TileProps } from './LeagueTile';

/** Returns rows with two leagues each. */
export const createTileRows = (
  group: string,
  leagues: readonly League[],
  tab: LeagueTab,
  Tile: ComponentType<TileProps>,
): LeagueRow[] =>
  Array.from({ length: Math.ceil(leagues.length / 2) }, (_, row) => ({
    key: `${group} ${row}`,
    type: 'tiles',
    content: (
      <>
        {leagues.slice(2 * row, 2 * row + 2).map((league, index) => (
          <Tile key={index} {...{ league, tab }} />
        ))}
      </>
    ),
  }));
