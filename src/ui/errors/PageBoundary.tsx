import type { ReactNode } from 'react';
import { featurePart } from '../featurePart';
import { ErrorBoundary } from './ErrorBoundary';

const BrokenPage = featurePart('BrokenPage', () => import('./BrokenPage'));

const showBrokenPage = (tryAgain: () => void) => <BrokenPage onRetry={tryAgain} />;

interface PageBoundaryProps {
  /** The page, for the log. */
  readonly name: string;
  readonly children?: ReactNode;
}

/** An `ErrorBoundary` for a whole page: one that fails says so, and the player can have it drawn anew. */
export const PageBoundary = (props: PageBoundaryProps) => <ErrorBoundary instead={showBrokenPage} {...props} />;
