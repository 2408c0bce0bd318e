import { reaction } from 'mobx';
import { Component, type ReactNode } from 'react';
import { DependencyContainer, lazyInject, ServiceTypes } from '@/core/container';
import type { LoggingService } from '@/core/logging/LoggingService';
import { ErrorMark } from './ErrorMark';
import { kFailureStore } from './FailureStore';

interface ErrorBoundaryProps {
  /** The place that failed, for the log. */
  readonly name: string;
  readonly onError?: ((error: Error) => void) | undefined;
  /** What takes the place of the part that failed; `tryAgain` draws the part anew. Without it the part is left out. */
  readonly instead?: ((tryAgain: () => void) => ReactNode) | undefined;
  readonly children?: ReactNode;
}

/** Keeps an error within its part of the page: the rest goes on. The part is drawn anew when the player comes back. */
export class ErrorBoundary extends Component<ErrorBoundaryProps, { readonly hasError: boolean }> {
  @lazyInject(ServiceTypes.Logging) accessor loggingService!: LoggingService;

  override state = { hasError: false };
  private stopWaiting = () => {};

  static getDerivedStateFromError() {
    return { hasError: true };
  }

  override componentDidCatch(error: Error): void {
    this.loggingService.error(`${this.props.name}.ErrorBoundary caught error`, error);
    const failures = DependencyContainer.find(kFailureStore);
    void failures?.note(this.props.name);
    this.stopWaiting();
    this.stopWaiting = reaction(() => failures?.attempt, this.tryAgain, { name: 'ErrorBoundary.tryAgain' });
    this.props.onError?.(error);
  }

  override componentWillUnmount(): void {
    this.stopWaiting();
  }

  private readonly tryAgain = (): void => {
    this.stopWaiting();
    this.setState({ hasError: false });
  };

  override render(): ReactNode {
    if (!this.state.hasError) return this.props.children;
    return (
      <>
        {this.props.instead?.(this.tryAgain)}
        <ErrorMark />
      </>
    );
  }
}
