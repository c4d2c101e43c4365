import { Component, type ReactNode } from 'react';

import { crashLog } from '../platform/crashLog';

interface Props {
  /** Stands in for what has thrown, and can begin it anew. Without it nothing does. */
  fallback?: (retry: () => void) => ReactNode;
  children: ReactNode;
}

/** Whatever throws inside is taken away and reported; the app around goes on. */
export class FaultBoundary extends Component<Props, { hasThrown: boolean }> {
  override state = { hasThrown: false };

  static getDerivedStateFromError() {
    return { hasThrown: true };
  }

  override componentDidCatch(fault: Error) {
    crashLog.recordError(fault);
  }

  retry = () => this.setState({ hasThrown: false });

  override render() {
    if (!this.state.hasThrown) return this.props.children;
    return this.props.fallback?.(this.retry) ?? null;
  }
}
