import { cricket } from './grounds';
import { GroundView } from './GroundView';
import type { GroundViewProps } from './groundViewProps';

export const CricketGroundView = (props: GroundViewProps) => (
  <GroundView {...props} ground={cricket} />
);
