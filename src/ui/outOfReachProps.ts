import type { ReactNode } from 'react';

export interface OutOfReachProps {
  when: boolean;
  children: ReactNode;
}
