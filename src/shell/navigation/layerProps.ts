import type { ReactNode } from 'react';

export interface LayerProps {
  display: 'hidden' | 'moving' | 'still';
  children: ReactNode;
}
