import { football } from './grounds';
import { GroundView } from './GroundView';
import type { GroundViewProps } from './groundViewProps';

export const FootballGroundView = (props: GroundViewProps) => (
  <GroundView {...props} ground={football} />
);
