import type { ReactNode } from 'react';

export interface InertProps {
  when: boolean;
  children: ReactNode;
}
