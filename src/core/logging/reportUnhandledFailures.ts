import { getDebugName, onReactionError } from 'mobx';
import { crashReporter } from './CrashReporter';
import { errorReport } from './describeFailure';
import { onUnhandledFailure } from './onUnhandledFailure';

/**
 * Reports failures that no code has caught: errors, rejected promises, and reactions that threw, which MobX would only
 * print.
 */
export function reportUnhandledFailures(reporter = crashReporter): void {
  onUnhandledFailure(failure => reporter.report(errorReport('Unhandled', failure, false)));
  onReactionError((failure, reaction) => {
    reporter.report(errorReport(`Unhandled in ${getDebugName(reaction)}`, failure, false));
  });
}
