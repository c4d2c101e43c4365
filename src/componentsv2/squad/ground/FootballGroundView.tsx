import { GroundView } from './GroundView';
import type { GroundViewProps } from './groundViewProps';
import { football } from './grounds';

export const FootballGroundView = (props: GroundViewProps) => (
  <GroundView {...props} ground={football} />
);
