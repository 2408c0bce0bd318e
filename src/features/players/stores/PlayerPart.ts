import { inject, ServiceTypes } from '@/core/container';
import type { UserRecord } from '../models/UserRecord';
import type { UserStore } from './UserStore';

/** A part of the store. It logs what fails, and works for the player who was signed in when the work began. */
export abstract class PlayerPart {
  protected readonly loggingService = inject(ServiceTypes.Logging);

  constructor(protected readonly store: UserStore) {}

  /** Logs a failure in place of the caller. */
  protected async attempt<Result>(name: string, task: () => Promise<Result>): Promise<Result | undefined> {
    try {
      return await task();
    } catch (error) {
      this.loggingService.error(`UserStore ${name}`, error);
      return undefined;
    }
  }

  /** False when the request was skipped. A page that a network on the way has put in place of the list is a failure. */
  protected isList(name: string, answer: unknown): answer is readonly UserRecord[] {
    if (answer === null || Array.isArray(answer)) return answer !== null;
    const tag = `UserStore ${name}`;
    const error = new Error(`Unexpected ${typeof answer} response (see breadcrumb)`);
    this.loggingService.leaveBreadcrumb(tag, { type: typeof answer, length: String(answer).length });
    this.loggingService.error(tag, error);
    throw error;
  }
}
