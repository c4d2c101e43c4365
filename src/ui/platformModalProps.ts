import type { ReactNode } from 'react';

export interface PlatformModalProps {
  /** A hidden window keeps its content. */
  isShown: boolean;
  children?: ReactNode;
}
