import { GroundView } from './GroundView';
import type { GroundViewProps } from './groundViewProps';
import { kabaddi } from './grounds';

export const KabaddiGroundView = (props: GroundViewProps) => (
  <GroundView {...props} ground={kabaddi} />
);
