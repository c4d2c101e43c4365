import type { SocialScreenProps } from '../../shell/wrappers';
import type { SuperSubParams } from './saving/superSubParams';
import { cricket } from './supersub/benchRules';
import { SupersubBench } from './supersub/SupersubBench';

/** The supersub of a cricket squad, chosen from those who were not picked. */
export const CricketSuperSub = (props: SocialScreenProps<SuperSubParams>) => (
  <SupersubBench {...props} rules={cricket} />
);
