import { Component, type ReactNode } from 'react';

type ErrorBoundaryProps = {
  children: ReactNode;
  /** Rendered in place of children that threw an error. `retry` renders the children again. */
  renderFailure: (retry: () => void) => ReactNode;
};

export class ErrorBoundary extends Component<ErrorBoundaryProps, { hasFailed: boolean }> {
  static getDerivedStateFromError = () => ({ hasFailed: true });

  state = { hasFailed: false };

  retry = () => this.setState({ hasFailed: false });

  render() {
    const { children, renderFailure } = this.props;
    return this.state.hasFailed ? renderFailure(this.retry) : children;
  }
}
