import { AppState } from 'react-native';
import type { LoggingService } from '../logging/LoggingService';

/** How long a change waits for others. What changed in that time is lost when the app is killed. */
const kMoment = 500;

/** For failures that have been logged. */
export const ignore = (): void => {};

/** Runs operations in the order in which they were asked for, so that the latest change is what stays. */
export class StorageQueue {
  private last: Promise<unknown> = Promise.resolve();
  private readonly deferred = new Set<() => void>();
  private readonly deferredToEnd = new Set<() => void>();
  private timer: ReturnType<typeof setTimeout> | undefined;

  constructor(
    private readonly tag: string,
    private readonly loggingService: LoggingService,
  ) {
    AppState.addEventListener('change', this.flush);
  }

  /** Settles when everything asked for so far has ended, one way or another. */
  get whenIdle(): Promise<unknown> {
    this.flush();
    return this.last;
  }

  /**
   * Calls `write` soon, once for all calls until then, and before any other operation begins; `atEnd`: after all others
   * that wait.
   */
  defer(write: () => void, atEnd = false): void {
    (atEnd ? this.deferredToEnd : this.deferred).add(write);
    // There may be no later moment in the background.
    if (AppState.currentState === 'background') void Promise.resolve().then(this.flush);
    else this.timer ??= setTimeout(this.flush, kMoment);
  }

  /** Logs the operation before and after, and its failure, which reaches the caller too. */
  run<T>(name: string, before: string, after: string, work: () => Promise<T>): Promise<T> {
    this.flush();
    const operation = this.last.then(async () => {
      this.loggingService.info(this.tag, before);
      try {
        const result = await work();
        this.loggingService.info(this.tag, after);
        return result;
      } catch (error) {
        this.loggingService.error(`${this.tag} ${name}`, error);
        throw error;
      }
    });
    this.last = operation.catch(ignore);
    return operation;
  }

  private readonly flush = (): void => {
    clearTimeout(this.timer);
    this.timer = undefined;
    const writes = [...this.deferred, ...this.deferredToEnd];
    this.deferred.clear();
    this.deferredToEnd.clear();
    for (const write of writes) write();
  };
}
