import type { ReactNode } from 'react';

export interface SwipeRightProps {
  /** How far to the right it has been pulled, in points. */
  onMove: (way: number) => void;
  /** It was let go there, or somebody else has taken the finger: then the way is 0. */
  onRelease: (way: number) => void;
  children: ReactNode;
}
