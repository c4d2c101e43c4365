import { Indicator } from '../../../ui/Indicator';
import { edges } from './tableStyles';

const kinds = {
  lineup: { label: 'In the lineup', style: undefined },
  probable: { label: 'Probably in the lineup', style: edges.probable },
  substitute: { label: 'Substitute', style: edges.substitute },
  lastMatch: { label: 'Played in the last match', style: edges.lastMatch },
};

/** What is known of a player and the lineup, at the edge of his row. */
export const LineupEdge = ({ of: kind }: { of: keyof typeof kinds }) => (
  <Indicator {...kinds[kind]} />
);
