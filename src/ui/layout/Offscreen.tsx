import { Activity, type PropsWithChildren } from 'react';

import { OffscreenContext } from '../overlays/openModals';

/** Hides a part of the screen and keeps its state. */
export const Offscreen = ({ when, children }: PropsWithChildren<{ when: boolean }>) => (
  <Activity mode={when ? 'hidden' : 'visible'}>
    <OffscreenContext value={when}>{children}</OffscreenContext>
  </Activity>
);
