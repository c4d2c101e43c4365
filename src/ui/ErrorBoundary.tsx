import { Component, type ReactNode } from 'react';

import { recordError } from '../core/recordError';

interface Props {
  /** Shown in place of what has thrown; `retry` draws that anew. Without it nothing is shown. */
  fallback?: (retry: () => void) => ReactNode;
  children: ReactNode;
}

/** Reports what throws inside and takes it away, while the app around it goes on. */
export class ErrorBoundary extends Component<Props, { hasThrown: boolean }> {
  override state = { hasThrown: false };

  static getDerivedStateFromError() {
    return { hasThrown: true };
  }

  override componentDidCatch(error: Error) {
    recordError(error);
  }

  retry = () => this.setState({ hasThrown: false });

  override render() {
    if (!this.state.hasThrown) return this.props.children;
    return this.props.fallback?.(this.retry) ?? null;
  }
}
