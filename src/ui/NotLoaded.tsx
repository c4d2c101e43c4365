import { Button } from './Button';
import { EmptyState } from './EmptyState';

interface NotLoadedProps {
  /** What is missing: "the matches". */
  contentName: string;
  /** A packaged picture. */
  imageUrl: number;
  width?: number;
  height?: number;
  onRetry: () => unknown;
}

/** Stands in for what could not be loaded, which is not the same as that there is none. */
export const NotLoaded = ({ contentName, onRetry, ...picture }: NotLoadedProps) => (
  <EmptyState
    {...picture}
    description={`We could not load ${contentName}. Check your connection and try again.`}
  >
    <Button primary width={160} label="TRY AGAIN" onPress={() => void onRetry()} />
  </EmptyState>
);
