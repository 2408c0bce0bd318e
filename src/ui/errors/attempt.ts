import { DependencyContainer, ServiceTypes } from '@/core/container';

const reported = new Set<string>();

/** Asks a feature for something while others are drawn: where it throws, the answer is `instead`. Reported once a launch. */
export function attempt<Result>(name: string, ask: () => Result, instead: Result): Result {
  try {
    return ask();
  } catch (error) {
    // Nothing may change while something is drawn or worked out.
    if (!reported.has(name)) queueMicrotask(() => DependencyContainer.get(ServiceTypes.Logging).error(name, error));
    reported.add(name);
    return instead;
  }
}
