import { useMemo, useState, type ComponentType } from 'react';

import type { League } from '../../../../core/records/league';
import { AccordionSection, type AccordionSectionProps } from './AccordionSection';
import { CreateOrJoinFooter } from './CreateOrJoinFooter';
import { createTileRows } from './createTileRows';
import { LeagueRows, type LeagueRow } from './LeagueRows';
import { refreshTab, type LeagueTab } from './leagueTab';
import type { TileProps } from './LeagueTile';

export interface TileSection extends Omit<AccordionSectionProps, 'open' | 'onToggle'> {
  leagues: readonly League[];
}

interface CollapsibleTilesProps {
  tab: LeagueTab;
  category: string;
  sections: readonly TileSection[];
  Tile: ComponentType<TileProps>;
}

/** Tiles in sections that can be collapsed. All are open at first. */
export function CollapsibleTiles({ tab, category, sections, Tile }: CollapsibleTilesProps) {
  const [closedSections, setClosedSections] = useState<readonly string[]>([]);

  const rows = useMemo(() => {
    const toggle = (title: string) =>
      setClosedSections((titles) =>
        titles.includes(title) ? titles.filter((one) => one !== title) : [...titles, title],
      );
    return sections.flatMap(({ leagues, ...heading }): LeagueRow[] => {
      const { title } = heading;
      const open = !closedSections.includes(title);
      const header = <AccordionSection {...heading} open={open} onToggle={() => toggle(title)} />;
      return [
        { key: title, type: 'header', content: header },
        ...(open ? createTileRows(title, leagues, tab, Tile) : []),
      ];
    });
  }, [sections, closedSections, tab, Tile]);

  return (
    <LeagueRows
      rows={rows}
      onRefresh={() => refreshTab(tab, category)}
      footer={<CreateOrJoinFooter {...tab} />}
    />
  );
}
