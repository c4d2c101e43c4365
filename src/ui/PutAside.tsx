import { Activity, type PropsWithChildren } from 'react';

import { AsideContext } from './openWindows';

/** Keeps a part of the screen as the user left it while another one takes its place. */
export const PutAside = ({ when, children }: PropsWithChildren<{ when: boolean }>) => (
  <Activity mode={when ? 'hidden' : 'visible'}>
    <AsideContext value={when}>{children}</AsideContext>
  </Activity>
);
