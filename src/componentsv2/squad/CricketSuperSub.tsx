import type { SocialScreenProps } from '../../shell/wrappers';
import type { SuperSubParams } from './saving/superSubParams';
import { cricket } from './supersub/benchRules';
import { SupersubBench } from './supersub/SupersubBench';

/** Chooses the supersub among the players who are not in the squad. */
export const CricketSuperSub = (props: SocialScreenProps<SuperSubParams>) => (
  <SupersubBench {...props} rules={cricket} />
);
