import { Delayed } from './Delayed';
import { TextView, type TextViewProps } from './TextView';

interface LoadingTextProps extends Omit<TextViewProps, 'children'> {
  description?: string;
  /** Takes the place of the description when it has loaded for long: "The leagues". */
  what?: string;
  /** Money is being moved. That this takes long is no failure. */
  isPayment?: boolean;
}

/** After so many milliseconds nobody believes any more that it will be there soon. */
const LONG = 10_000;

/** Says what is on its way, and later that it does not come. */
export function LoadingText({ description, what, isPayment, ...style }: LoadingTextProps) {
  const text = !!description && <TextView {...style}>{description}</TextView>;
  if (!what && !isPayment) return text;
  return (
    <Delayed waitBeforeShow={LONG} fallBack={text}>
      <TextView {...style}>
        {isPayment ? 'Still checking…' : `${what} could not be loaded. Trying again…`}
      </TextView>
    </Delayed>
  );
}
