import { AppInfoService } from '@/core/build/AppInfoService';
import type { LoggingService } from '@/core/logging/LoggingService';
import type { LogService } from '@/core/remote-logs/LogService';
import { LogServiceLevel } from '@/core/remote-logs/LogServiceLevel';
import { LogSource } from '@/core/remote-logs/LogSource';
import { HttpStatusCodes } from './HttpStatusCodes';
import type { RequestFailure } from './RequestFailure';

export type RemoteLog = LogService['log'];

/** Logs the failures that no caller has expected. Those of the servers themselves go to the remote log. */
export class RequestFailureLog {
  /** A player without access fails everywhere: one 403 is logged, then none until a request succeeds again. */
  enable403Logs = true;
  error5xxHubixLoggingEnabled = true;
  error5xxLoggingEnabled = true;
  logServiceLogMethod?: RemoteLog;

  constructor(private readonly loggingService: LoggingService) {}

  canLogErrorCode(status: number | undefined, acceptedErrorCodes: readonly number[] = []): status is number {
    if (status === undefined || acceptedErrorCodes.includes(status)) return false;
    return status !== HttpStatusCodes.Forbidden403 || this.enable403Logs;
  }

  logError(failure: RequestFailure, status: number, eventKey: string, service = ''): void {
    if (status === HttpStatusCodes.Forbidden403) this.enable403Logs = false;
    const tag = `PyxoService ${eventKey} ${status}`;
    this.loggingService.leaveBreadcrumb(`Pyxo Error ${status}`, { eventKey, tag });
    // The caller learns of the failure first.
    setTimeout(() => {
      if (status < 500 || status > 599) this.loggingService.error(tag, failure);
      else if (this.reportsServerErrorsOf(service)) void this.report(failure, tag);
    }, 0);
  }

  private reportsServerErrorsOf(service: string): boolean {
    // The log service's own failures would come back to it for ever.
    if (service === 'log') return false;
    return service === AppInfoService.hubixServer() ? this.error5xxHubixLoggingEnabled : this.error5xxLoggingEnabled;
  }

  private async report(error: RequestFailure, message: string): Promise<void> {
    const entry = { error, level: LogServiceLevel.Error, message, source: LogSource.Service5xxErrors };
    await this.logServiceLogMethod?.([entry]);
  }
}
