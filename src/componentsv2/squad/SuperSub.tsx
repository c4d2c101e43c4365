import type { SocialScreenProps } from '../../shell/wrappers';
import type { SuperSubParams } from './saving/superSubParams';
import { kabaddi } from './supersub/benchRules';
import { SupersubBench } from './supersub/SupersubBench';

/** Kabaddi squads have an eighth player: the supersub. */
export const SuperSub = (props: SocialScreenProps<SuperSubParams>) => (
  <SupersubBench {...props} rules={kabaddi} />
);
