import type { ReactNode } from 'react';

export interface WindowProps {
  /** While it is not, it keeps what it holds. */
  isShown: boolean;
  children?: ReactNode;
}
