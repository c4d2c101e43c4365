import { GroundView } from './GroundView';
import type { GroundViewProps } from './groundViewProps';
import { cricket } from './grounds';

export const CricketGroundView = (props: GroundViewProps) => (
  <GroundView {...props} ground={cricket} />
);
