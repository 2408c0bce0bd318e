import { observable, runInAction } from 'mobx';
import { DependencyContainer } from '../container/DependencyContainer';
import { DomainStoreTypes } from '../container/DomainStoreTypes';
import { TimeUtils } from '../time/TimeUtils';
import { insist } from './insist';

/**
 * Whether a store has heard from the server since the player came back to the app. What it knew before is old: they may have
 * used another device. Stores ask at a return anyway, within seconds; `find` is for players who can't wait for that.
 */
export class CatchUp {
  /** When the latest answer was asked for. */
  @observable private accessor askedAt = 0;

  constructor(private readonly ask: () => Promise<unknown>) {}

  get isDue(): boolean {
    return TimeUtils.isOutdated(this.askedAt, DependencyContainer.get(DomainStoreTypes.AppLifeCycle).returnedAt);
  }

  /** An answer has come, or nobody waits for it any longer. */
  note(askedAt = Date.now()): void {
    runInAction(() => (this.askedAt = askedAt));
  }

  /** Asks until it is here. */
  find(): Promise<void> {
    const attempt = async () => {
      await this.ask();
      if (this.isDue) throw new Error('The server has not told');
    };
    return insist(attempt, { isWanted: () => this.isDue });
  }

  /** Another player comes. */
  forget(): void {
    this.note(0);
  }
}
