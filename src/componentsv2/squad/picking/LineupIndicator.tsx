import { Indicator } from '../../../ui/Indicator';
import { indicatorStyles } from './tableStyles';

const kinds = {
  lineup: { label: 'In the lineup', style: undefined },
  probable: { label: 'Probably in the lineup', style: indicatorStyles.probable },
  substitute: { label: 'Substitute', style: indicatorStyles.substitute },
  lastMatch: { label: 'Played in the last match', style: indicatorStyles.lastMatch },
};

/** A coloured edge on the player's row. */
export const LineupIndicator = ({ of: kind }: { of: keyof typeof kinds }) => (
  <Indicator {...kinds[kind]} />
);
