import type { ReactNode } from 'react';

export interface SwipeRightProps {
  /** In points, to the right. */
  onMove: (distance: number) => void;
  /** `distance` is 0 if another gesture has taken over. */
  onRelease: (distance: number) => void;
  children: ReactNode;
}
