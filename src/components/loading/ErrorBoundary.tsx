import { Component, type ReactNode } from 'react';

type ErrorBoundaryProps = {
  children: ReactNode;
  /** Rendered in place of children that threw an error. `retry` renders the children again. */
  renderFailure: (retry: () => void) => ReactNode;
};

/**
 * Catches errors that its children throw while rendering, for example because of an unexpected answer of a service.
 * The rest of the app stays usable.
 */
export class ErrorBoundary extends Component<ErrorBoundaryProps, { hasFailed: boolean }> {
  static getDerivedStateFromError = () => ({ hasFailed: true });

  state = { hasFailed: false };

  retry = () => this.setState({ hasFailed: false });

  render() {
    const { children, renderFailure } = this.props;
    return this.state.hasFailed ? renderFailure(this.retry) : children;
  }
}
