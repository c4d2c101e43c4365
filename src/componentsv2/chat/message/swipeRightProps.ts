import type { ReactNode } from 'react';

export interface SwipeRightProps {
  /** In points, to the right. */
  onMove: (way: number) => void;
  /** `way` is 0 if another gesture has taken over. */
  onRelease: (way: number) => void;
  children: ReactNode;
}
