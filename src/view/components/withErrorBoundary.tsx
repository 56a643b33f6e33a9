import { Component, type ComponentType, type ReactNode } from 'react';

import { FailureView } from '../screen/FailureView';
import { getDisplayName } from './getDisplayName';

interface Options {
  /** Called with the error. The children that threw it are then left out. */
  errorHandler?: (error: Error) => void;
  /** What the children show. When this changes after an error, they are rendered again. */
  shownItem?: unknown;
  /** Replaces the children after an error. */
  fallback?: ReactNode;
}

/** Keeps an error in its children from taking down the rest of the app. */
export class ErrorBoundary extends Component<
  Options & { children: ReactNode },
  { hasFailed: boolean }
> {
  state = { hasFailed: false };

  static getDerivedStateFromError = () => ({ hasFailed: true });

  componentDidCatch(error: Error) {
    this.props.errorHandler?.(error);
  }

  componentDidUpdate({ shownItem }: Options) {
    if (this.state.hasFailed && shownItem !== this.props.shownItem) {
      this.setState({ hasFailed: false });
    }
  }

  render() {
    if (!this.state.hasFailed) return this.props.children;
    if (this.props.fallback) return this.props.fallback;
    if (this.props.errorHandler) return null;
    return <FailureView onRetry={() => this.setState({ hasFailed: false })} />;
  }
}

export const withErrorBoundary = <Props extends object>(
  Screen: ComponentType<Props>,
  options: Options = {},
) => {
  const WithErrorBoundary = (props: Props) => (
    <ErrorBoundary {...options}>
      <Screen {...props} />
    </ErrorBoundary>
  );
  WithErrorBoundary.displayName = `withErrorBoundary(${getDisplayName(Screen)})`;
  return WithErrorBoundary;
};
