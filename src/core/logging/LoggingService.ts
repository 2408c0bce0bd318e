import { crashReporter, type BreadcrumbMetadata, type CrashReporter } from './CrashReporter';
import { errorReport } from './describeFailure';
import { developerLog } from './developerLog';

const isDevelopmentBuild = typeof __DEV__ !== 'undefined' && __DEV__;

/**
 * The app's one way to log. `error` files a crash report; the others write for developers. A tag names the place
 * ("GameStore fetchGames"). Nothing throws, and no text may hold a token, a password or a code.
 */
export class LoggingService {
  private readonly reported = new WeakSet<Error>();

  constructor(
    private readonly reporter: CrashReporter = crashReporter,
    private readonly isTracing = isDevelopmentBuild,
  ) {}

  /** A failure worth investigating. Callers that pass it on may log it again: it is reported once. */
  error(tag: string, detail?: unknown): void {
    if (detail instanceof Error) {
      if (this.reported.has(detail)) return this.leaveBreadcrumb(tag);
      this.reported.add(detail);
    }
    try {
      this.reporter.report(errorReport(tag, detail));
    } catch {
      // Not every detail can be told, and many callers are already handling a failure.
    }
  }

  /** An expected or passing failure. */
  warn(tag: string, detail?: unknown, data?: unknown): void {
    developerLog('warn', tag, detail, data);
  }

  info(tag: string, message?: unknown, data?: unknown): void {
    if (this.isTracing) developerLog('info', tag, message, data);
  }

  debug(tag: string, detail?: unknown): void {
    if (this.isTracing) developerLog('debug', tag, detail);
  }

  /** Traffic that would drown the rest: every line of the socket, every sound. */
  log(tag: string, message?: unknown): void {
    if (this.isTracing) developerLog('debug', tag, message);
  }

  /** A step on the way to the next error report. Lists and nested objects are turned into text first. */
  leaveBreadcrumb(name: string, metadata?: BreadcrumbMetadata): void {
    this.reporter.leaveBreadcrumb(name, metadata);
  }

  setPlayerId(playerId: number | string | null): void {
    this.reporter.setUser(playerId === null ? null : String(playerId));
  }
}

declare module '@/core/container/Token' {
  interface Bound {
    LoggingService: LoggingService;
  }
}
