import type { SocialScreenProps } from '../../shell/wrappers';
import type { SuperSubParams } from './saving/superSubParams';
import { kabaddi } from './supersub/benchRules';
import { SupersubBench } from './supersub/SupersubBench';

/** The last step of a kabaddi squad: chooses an eighth player. */
export const SuperSub = (props: SocialScreenProps<SuperSubParams>) => (
  <SupersubBench {...props} rules={kabaddi} />
);
