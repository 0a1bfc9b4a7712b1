import { Component, type ReactNode } from 'react';

type ErrorBoundaryProps = {
  children: ReactNode;
  /** What stands in the place of children that can't be drawn; `retry` draws them anew. */
  renderFailure: (retry: () => void) => ReactNode;
};

/** Keeps what can't be drawn, an odd answer for example, from taking everything around it along. */
export class ErrorBoundary extends Component<ErrorBoundaryProps, { hasFailed: boolean }> {
  static getDerivedStateFromError = () => ({ hasFailed: true });

  state = { hasFailed: false };

  retry = () => this.setState({ hasFailed: false });

  render() {
    const { children, renderFailure } = this.props;
    return this.state.hasFailed ? renderFailure(this.retry) : children;
  }
}
