import type { ReactNode } from 'react';

export interface WindowProps {
  /** A hidden window keeps its content. */
  isShown: boolean;
  children?: ReactNode;
}
