import { Component, type ReactNode } from 'react';

import { recordError } from '../../core/recordError';

interface Props {
  /**
   * Rendered instead of the failed children. `retry` renders them again. By default, nothing is
   * rendered.
   */
  fallback?: (retry: () => void) => ReactNode;
  children: ReactNode;
}

/** Reports errors of its children and removes them, while the rest of the app continues. */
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
