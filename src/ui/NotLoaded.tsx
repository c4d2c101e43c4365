import { Button } from './Button';
import { EmptyState } from './EmptyState';

interface NotLoadedProps {
  /** The object of "We could not load …": "the matches". */
  contentName: string;
  /** A bundled image. */
  imageUrl: number;
  width?: number;
  height?: number;
  onRetry: () => unknown;
}

/** Shown if data could not be loaded. If it was loaded and is empty, use `EmptyState`. */
export const NotLoaded = ({ contentName, onRetry, ...picture }: NotLoadedProps) => (
  <EmptyState
    {...picture}
    description={`We could not load ${contentName}. Check your connection and try again.`}
  >
    <Button primary width={160} label="TRY AGAIN" onPress={() => void onRetry()} />
  </EmptyState>
);
