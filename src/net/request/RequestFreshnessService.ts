import { kSecondInMillis } from '@/core/time/TimeConstants';
import { TimeUtils } from '@/core/time/TimeUtils';
import { sha1Hex } from './sha1Hex';

/** Remembers when each request was last sent, so that an identical one soon after it need not be. */
export class RequestFreshnessService {
  /**
   * By request id, in milliseconds of the device's clock. Marks of the server's clock would lose their age, or gain a
   * day, when the first answer of a launch corrects it.
   */
  private readonly requestFreshnessMap = new Map<string, number>();
  /** The mark of each request's last success: what a failure goes back to. */
  private readonly previousFreshnessMap = new Map<string, number>();

  /** A digest, so that no body of an old request, with a password perhaps, stays in memory. */
  requestId(text: string): string {
    return sha1Hex(text);
  }

  isFreshEnough(id: string, intervalInSeconds = 0): boolean {
    const mark = this.requestFreshnessMap.get(id) ?? -Infinity;
    return TimeUtils.isRecent(mark, intervalInSeconds * kSecondInMillis);
  }

  /** Marks the request as sent now. */
  store(id: string): void {
    this.requestFreshnessMap.set(id, Date.now());
  }

  /** The request was answered: a later failure goes back to this mark. After a `reset` there is none to keep. */
  confirm(id: string): void {
    const mark = this.requestFreshnessMap.get(id);
    if (mark !== undefined) this.previousFreshnessMap.set(id, mark);
  }

  /** The request failed: what counts is its last success, if it had one. */
  rollback(id: string): void {
    const lastSuccess = this.previousFreshnessMap.get(id);
    if (lastSuccess === undefined) this.requestFreshnessMap.delete(id);
    else this.requestFreshnessMap.set(id, lastSuccess);
  }

  reset(): void {
    this.requestFreshnessMap.clear();
    this.previousFreshnessMap.clear();
  }
}

declare module '@/core/container/Token' {
  interface Bound {
    RequestFreshnessService: RequestFreshnessService;
  }
}
