import type { ErrorReport } from './CrashReporter';
import { describeFailure, isHttpFailure } from './describeFailure';

/** What a crash report may hold of a failure: no headers or bodies, and a stack only where it tells where the fault is. */
export function errorReport(name: string, failure: unknown, handled = true): ErrorReport {
  const message = failure === undefined ? name : describeFailure(failure);
  const stack = failure instanceof Error && !isHttpFailure(failure) ? failure.stack : undefined;
  return { name, message, ...(stack && { stack }), handled };
}
