import type { ReactNode } from 'react';

export interface PlatformModalProps {
  /** A hidden modal keeps its state. */
  isShown: boolean;
  children?: ReactNode;
}
