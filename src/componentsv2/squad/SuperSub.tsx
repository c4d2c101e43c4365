import type { SocialScreenProps } from '../../shell/wrappers';
import type { SuperSubParams } from './saving/superSubParams';
import { kabaddi } from './supersub/benchRules';
import { SupersubBench } from './supersub/SupersubBench';

/** The last step of a kabaddi squad: an eighth player, who waits on the bench. */
export const SuperSub = (props: SocialScreenProps<SuperSubParams>) => (
  <SupersubBench {...props} rules={kabaddi} />
);
