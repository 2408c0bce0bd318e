import { Component, type ReactNode } from 'react';
import { lazyInject, ServiceTypes } from '@/core/container';
import type { LoggingService } from '@/core/logging/LoggingService';
import { LoadingPage } from '../loading/LoadingPage';
import { ErrorMark } from './ErrorMark';

interface ErrorBoundaryProps {
  /** The place that failed, for the log. */
  readonly name: string;
  readonly onError?: ((error: Error) => void) | undefined;
  readonly children?: ReactNode;
}

/** Keeps an error within its part of the page: the part is replaced for as long as the boundary lives, the rest goes on. */
export class ErrorBoundary extends Component<ErrorBoundaryProps, { readonly hasError: boolean }> {
  @lazyInject(ServiceTypes.Logging) accessor loggingService!: LoggingService;

  override state = { hasError: false };

  static getDerivedStateFromError() {
    return { hasError: true };
  }

  override componentDidCatch(error: Error): void {
    this.loggingService.error(`${this.props.name}.ErrorBoundary caught error`, error);
    this.props.onError?.(error);
  }

  override render(): ReactNode {
    if (!this.state.hasError) return this.props.children;
    return (
      <>
        <LoadingPage />
        <ErrorMark />
      </>
    );
  }
}
