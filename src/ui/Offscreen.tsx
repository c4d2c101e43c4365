import { Activity, type PropsWithChildren } from 'react';

import { OffscreenContext } from './openModals';

/** Keeps a part of the screen as the user left it while another one takes its place. */
export const Offscreen = ({ when, children }: PropsWithChildren<{ when: boolean }>) => (
  <Activity mode={when ? 'hidden' : 'visible'}>
    <OffscreenContext value={when}>{children}</OffscreenContext>
  </Activity>
);
