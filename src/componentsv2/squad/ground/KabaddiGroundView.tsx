import { kabaddi } from './grounds';
import { GroundView } from './GroundView';
import type { GroundViewProps } from './groundViewProps';

export const KabaddiGroundView = (props: GroundViewProps) => (
  <GroundView {...props} ground={kabaddi} />
);
