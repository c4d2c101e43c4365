import { useState, useSyncExternalStore } from 'react';

import { getFailureCount, subscribeToFailures } from '../api/http/failures';
import { useIsConnected } from './hooks/useIsConnected';
import { Delayed } from './layout/Delayed';
import { LiveRegion } from './LiveRegion';
import { TextView, type TextViewProps } from './TextView';

interface LoadingTextProps extends Omit<TextViewProps, 'children'> {
  description?: string;
  /**
   * The subject of the message that replaces the description if loading takes long and a request
   * has failed: "The leagues".
   */
  contentName?: string;
}

/** In ms. After that, users no longer expect the data to appear soon. */
const LONG_WAIT = 10_000;

/**
 * Shows what is loading, and later that it could not be loaded. A slow connection alone is not
 * reported as a failure.
 */
export function LoadingText({ description, contentName, ...style }: LoadingTextProps) {
  const [failuresBefore] = useState(getFailureCount);
  const isFailing = useSyncExternalStore(subscribeToFailures, getFailureCount) > failuresBefore;
  const isConnected = useIsConnected();
  const text = !!description && <TextView {...style}>{description}</TextView>;
  if (!contentName) return text;
  return (
    <Delayed waitBeforeShow={LONG_WAIT} fallBack={text}>
      {isFailing || !isConnected ? (
        <TextView {...style}>{`${contentName} could not be loaded. Trying again…`}</TextView>
      ) : (
        text
      )}
    </Delayed>
  );
}

/** Shown if a payment takes long, although nothing has failed. */
export const StillChecking = (style: Omit<TextViewProps, 'children'>) => (
  <LiveRegion>
    <Delayed waitBeforeShow={LONG_WAIT}>
      <TextView extraSmall align="center" {...style}>
        Still checking…
      </TextView>
    </Delayed>
  </LiveRegion>
);
