import type { ReactNode } from 'react';

export interface LayerProps {
  display: 'hidden' | 'animating' | 'visible';
  children: ReactNode;
}
