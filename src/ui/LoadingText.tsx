import { useState, useSyncExternalStore } from 'react';

import { getFailureCount, subscribeToFailures } from '../api/http/failures';
import { Delayed } from './Delayed';
import { TextView, type TextViewProps } from './TextView';
import { useIsConnected } from './useIsConnected';

interface LoadingTextProps extends Omit<TextViewProps, 'children'> {
  description?: string;
  /** Takes the place of the description when it has loaded for long, and something has failed: "The leagues". */
  contentName?: string;
}

/** After so many milliseconds nobody believes any more that it will be there soon. */
const LONG_WAIT = 10_000;

/** Says what is on its way, and later that it does not come. A slow line is no failure. */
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

/** Says of money that is being moved for long that it is under way still: nothing has failed. */
export const StillChecking = (style: Omit<TextViewProps, 'children'>) => (
  <Delayed waitBeforeShow={LONG_WAIT}>
    <TextView extraSmall align="center" {...style}>
      Still checking…
    </TextView>
  </Delayed>
);
