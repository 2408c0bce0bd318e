import type { LoggingService } from '../logging/LoggingService';

/** For failures that have been logged. */
export const ignore = (): void => {};

/** Runs operations in the order in which they were asked for, so that the latest change is what stays. */
export class StorageQueue {
  private last: Promise<unknown> = Promise.resolve();

  constructor(
    private readonly tag: string,
    private readonly loggingService: LoggingService,
  ) {}

  /** Settles when everything asked for so far has ended, one way or another. */
  get whenIdle(): Promise<unknown> {
    return this.last;
  }

  /** Logs the operation before and after, and its failure, which reaches the caller too. */
  run<T>(name: string, before: string, after: string, work: () => Promise<T>): Promise<T> {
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
}
